using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.CompilerServices;
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>
/// Paints the interface, one picture for each part and state of a control.
/// Give a picture the control's own rectangle: leaning edges, glows and shadows reach a little beyond it, so don't clip it there.
/// A picture costs next to nothing to make, so anything that moves asks for a new one each frame.
/// </summary>
public static partial class Draw
{
    /// <summary>How far leaning plates up to 250 high reach beyond their sides.</summary>
    const float LeanRoom = 18;

    const int MostKept = 3000;

    static readonly ConcurrentDictionary<(string, object), Picture> kept = new();

    /// <summary>For parts that don't move: the same key gives the same picture, whose pixels the engine makes only once.</summary>
    /// <param name="key">Everything that the part depends on.</param>
    static Picture Keep(object key, float width, float height, float overhang, Action<SKCanvas, SKRect> paint, [CallerMemberName] string part = "")
    {
        if (kept.TryGetValue((part, key), out var known)) return known;
        if (kept.Count > MostKept) kept.Clear();
        return kept.GetOrAdd((part, key), Make(width, height, overhang, paint));
    }

    static Picture Make(float width, float height, float overhang, Action<SKCanvas, SKRect> paint) => SkiaPictures.Draw(new Vector2(width, height), paint, overhang);
}
