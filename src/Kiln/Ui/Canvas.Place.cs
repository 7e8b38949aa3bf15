using System.Numerics;

namespace Kiln;

public sealed partial class Canvas
{
    /// <summary>Pixels for each unit.</summary>
    public float Scale
    {
        get
        {
            var target = TargetSize;
            return MathF.Max(0.0001f, MathF.Min(target.X / Reference.X, target.Y / Reference.Y));
        }
    }

    Vector2 TargetSize => Screen.Size;

    /// <summary>A canvas of the screen has the size that the window leaves it.</summary>
    internal void FitScreen()
    {
        if (Root != this) return;
        Actor.Rect.FixedSize = standsInWorld ? null : fillsScreen ? TargetSize / Scale : Reference;
    }

    /// <summary>From the space of this canvas to pixels of the screen, y up. Only for canvases that don't stand in the world.</summary>
    internal Matrix3x2 ToPixels
    {
        get
        {
            var scale = Scale;
            var size = Actor.Rect.Size;
            var corner = (TargetSize - size * scale) / 2 + Actor.Rect.Pivot * size * scale;
            return new(scale, 0, 0, scale, corner.X, corner.Y);
        }
    }
}
