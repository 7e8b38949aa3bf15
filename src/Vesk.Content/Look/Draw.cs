using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>
/// Paints the interface, one picture for each part and state of a control.
/// Give a picture the control's own rectangle: what leans, shines or casts a shadow reaches a little over it, so don't clip it there.
/// A picture costs next to nothing to make, so whatever moves asks for a new one each frame.
/// </summary>
public static partial class Draw
{
    static Picture Make(float width, float height, Action<SKCanvas, SKRect> paint) => SkiaPictures.Draw(new Vector2(width, height), paint);

    /// <summary>Fits itself to any size.</summary>
    static Picture Make(Action<SKCanvas, SKRect> paint) => Make(100, 100, paint);
}
