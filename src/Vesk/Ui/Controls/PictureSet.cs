using Kiln;
using Vesk.Content;

namespace Vesk;

/// <summary>Pictures that many controls show: the same picture is turned into pixels only once for each size.</summary>
sealed class PictureSet<TKey>(Func<TKey, Picture> draw) where TKey : notnull
{
    readonly Dictionary<TKey, Picture> pictures = [];

    public Picture this[TKey key] => pictures.TryGetValue(key, out var picture) ? picture : pictures[key] = draw(key);
}

static class Icons
{
    static readonly PictureSet<(string Name, Color Line, Color Accent)> icons = new(key => Draw.Icon(key.Name, 60, key.Line, key.Accent));

    public static Picture Get(string name, Color line, Color accent) => icons[(name, line, accent)];
}
