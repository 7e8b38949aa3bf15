namespace Vesk;

/// <summary>The latest pictures of people. If there are too many, the oldest is dropped, and drawn again when it is needed.</summary>
sealed class KeptPictures<TKey>(int most) where TKey : notnull
{
    readonly Dictionary<TKey, Picture> pictures = [];
    readonly Queue<TKey> byAge = [];

    /// <summary>Who is being drawn, and with which look.</summary>
    readonly Dictionary<TKey, (AvatarValue? Look, Task<Picture> Picture)> coming = [];

    public bool Has(TKey key) => pictures.ContainsKey(key);

    public Picture? Find(TKey key) => pictures.GetValueOrDefault(key);

    public void Keep(TKey key, Picture picture)
    {
        if (!pictures.ContainsKey(key)) byAge.Enqueue(key);
        pictures[key] = picture;
        if (pictures.Count > most) pictures.Remove(byAge.Dequeue());
    }

    /// <summary>
    /// Draws somebody. Repeated requests for the same look share one drawing; of two looks the newer is kept, whichever is ready
    /// first.
    /// </summary>
    public Task<Picture> Draw(TKey key, AvatarValue? look, Func<Task<Picture>> paint)
    {
        if (coming.TryGetValue(key, out var underway) && Equals(underway.Look, look)) return underway.Picture;
        var picture = Finish();
        coming[key] = (look, picture);
        return picture;

        async Task<Picture> Finish()
        {
            try
            {
                var ready = await paint();
                if (IsLatest()) Keep(key, ready);
                return ready;
            }
            finally
            {
                if (IsLatest()) coming.Remove(key);
            }
        }

        bool IsLatest() => coming.TryGetValue(key, out var latest) && Equals(latest.Look, look);
    }

    public void Clear()
    {
        pictures.Clear();
        byAge.Clear();
    }
}
