using System.Buffers.Binary;

namespace Vesk;

/// <summary>Fetches users' pictures from addresses that the server names. Anything else found there is refused.</summary>
static class ThumbnailFile
{
    const int MostBytes = 1024 * 1024;
    const int MostPixels = 1024;
    const int HeaderLength = 24;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    /// <summary>Null if there is none; the log says why.</summary>
    public static async Task<Picture?> Fetch(string address)
    {
        if (!WebAddress.TryParse(address, out var place))
        {
            Log.Info("A user's picture has no web address.");
            return null;
        }
        try
        {
            return Read(await Load(place).ConfigureAwait(false));
        }
        catch (Exception e) when (e is HttpRequestException or IOException or OperationCanceledException)
        {
            Log.Info($"A user's picture could not be fetched: {e.Message}");
            return null;
        }
    }

    static async Task<byte[]> Load(Uri place)
    {
        using var limit = new CancellationTokenSource(patience);
        using var response = await Web.Http.GetAsync(place, HttpCompletionOption.ResponseHeadersRead, limit.Token).ConfigureAwait(false);
        response.EnsureSuccessStatusCode();
        await response.Content.LoadIntoBufferAsync(MostBytes, limit.Token).ConfigureAwait(false);
        return await response.Content.ReadAsByteArrayAsync(limit.Token).ConfigureAwait(false);
    }

    /// <summary>Looks at the size first: a small file can hold a picture that fills the memory.</summary>
    static Picture? Read(byte[] file)
    {
        ReadOnlySpan<byte> signature = [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];
        var isSmall = file.Length > HeaderLength && file.AsSpan().StartsWith(signature) && SideAt(file, 16) is > 0 and <= MostPixels && SideAt(file, 20) is > 0 and <= MostPixels;
        var picture = isSmall ? PictureFiles.Read(file) : null;
        if (picture == null) Log.Info("A user's picture is no PNG of a usual size.");
        return picture;
    }

    static int SideAt(byte[] file, int place) => BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(place));
}
