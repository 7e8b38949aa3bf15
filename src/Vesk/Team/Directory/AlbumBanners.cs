namespace Vesk.Team;

/// <summary>The banners of the album, each fetched once.</summary>
static class AlbumBanners
{
    static readonly RunScoped<Dictionary<string, Task<Picture?>>> banners = new(() => []);

    /// <summary>None without an address, and where no picture lies.</summary>
    public static Task<Picture?> Of(string? address)
    {
        if (string.IsNullOrEmpty(address)) return Task.FromResult<Picture?>(null);
        // What couldn't be fetched is tried again.
        if (banners.Value.TryGetValue(address, out var known) && !(known.IsCompleted && known.Outcome() == null)) return known;
        return banners.Value[address] = ThumbnailFile.Fetch(address);
    }
}
