using System.Numerics;

namespace Kiln;

public enum AspectMode
{
    /// <summary>The height follows the width.</summary>
    ByWidth,

    /// <summary>The width follows the height.</summary>
    ByHeight,

    /// <summary>The largest that fits into the parent.</summary>
    InsideParent,

    /// <summary>The smallest that covers the parent.</summary>
    AroundParent
}

/// <summary>Keeps a rectangle's proportions.</summary>
public sealed class AspectFitter : LayoutPart
{
    float ratio = 1;
    AspectMode mode;

    /// <summary>Width over height.</summary>
    public float Ratio
    {
        get => ratio;
        set => Set(ref ratio, value);
    }

    public AspectMode Mode
    {
        get => mode;
        set => Set(ref mode, value);
    }

    private protected override void Arrange()
    {
        if (ratio <= 0) return;
        if (mode == AspectMode.ByWidth) Rect.Height = Rect.Width / ratio;
        else if (mode == AspectMode.ByHeight) Rect.Width = Rect.Height * ratio;
        else if (Actor.Parent is { HasRect: true } parent) Rect.Size = FitTo(parent.Rect.Size);
    }

    Vector2 FitTo(Vector2 room)
    {
        var byWidth = mode == AspectMode.InsideParent == room.X / ratio <= room.Y;
        return byWidth ? new(room.X, room.X / ratio) : new(room.Y * ratio, room.Y);
    }
}
