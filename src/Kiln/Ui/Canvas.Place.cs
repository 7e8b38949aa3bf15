using System.Numerics;
using SkiaSharp;

namespace Kiln;

public sealed partial class Canvas
{
    /// <summary>Pixels per unit.</summary>
    public float Scale => ScaleIn(TargetSize);

    Vector2 TargetSize => Root.camera?.TargetSize ?? Screen.Size;

    /// <summary>Sizes an outermost canvas to fit the window; others keep the size that they are given.</summary>
    internal void FitScreen()
    {
        Vector2? size = standsInWorld || Root != this ? null : fillsScreen ? TargetSize / Scale : Reference;
        if (Actor.Rect.FixedSize != size) Actor.Rect.FixedSize = size;
    }

    /// <summary>From this canvas's space to screen pixels, y up. Not for canvases that stand in the world.</summary>
    internal Matrix3x2 ToPixels(Vector2 target)
    {
        var scale = ScaleIn(target);
        var size = Actor.Rect.Size;
        var corner = (target - size * scale) / 2 + Actor.Rect.Pivot * size * scale;
        return new(scale, 0, 0, scale, corner.X, corner.Y);
    }

    /// <summary>From world space to this canvas's space, for things in its plane.</summary>
    internal Matrix3x2 FromWorld
    {
        get
        {
            var m = Transform.FromWorld;
            return new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
        }
    }

    /// <summary>From world space to screen pixels, y up.</summary>
    internal Matrix3x2 WorldToScreen => FromWorld * ToPixels(TargetSize);

    /// <summary>Whether a place on the screen is inside of it.</summary>
    internal bool Covers(Vector2 place)
    {
        var area = AreaIn(TargetSize);
        return place.X >= area.Left && place.X <= area.Right && place.Y >= area.Top && place.Y <= area.Bottom;
    }

    SKRect AreaIn(Vector2 target)
    {
        var half = Actor.Rect.Size * ScaleIn(target) / 2;
        var center = target / 2;
        return new(center.X - half.X, center.Y - half.Y, center.X + half.X, center.Y + half.Y);
    }

    static float ScaleIn(Vector2 target) => MathF.Max(0.0001f, MathF.Min(target.X / Reference.X, target.Y / Reference.Y));
}
