namespace Vesk;

/// <summary>The latest pictures of people. Of more than so many the oldest goes, and is made again when it is wanted.</summary>
sealed class KeptPictures<TKey>(int most) where TKey : notnull
{
    readonly Dictionary<TKey, Picture> pictures = [];
    readonly Queue<TKey> byAge = [];

    public bool Has(TKey key) => pictures.ContainsKey(key);

    public Picture? Find(TKey key) => pictures.GetValueOrDefault(key);

    public void Keep(TKey key, Picture picture)
    {
        if (!pictures.ContainsKey(key)) byAge.Enqueue(key);
        pictures[key] = picture;
        if (pictures.Count > most) pictures.Remove(byAge.Dequeue());
    }

    public void Clear()
    {
        pictures.Clear();
        byAge.Clear();
    }
}
