/*
 * Supplies the shader that blends two colours across an area. Joining an actor registers it there
 * as OwnGradient, and enabling, disabling or changing a property asks that actor to redraw.
 */
using SkiaSharp;

namespace Kiln;

/// <summary>Multiplies the colours of the graphic on its actor from one end to the other.</summary>
public sealed class Gradient : Component
{
    Color from = Color.White;
    Color to = Color.White;
    bool isHorizontal;

    /// <summary>At the top, or at the left.</summary>
    public Color From
    {
        get => from;
        set => Set(ref from, value);
    }

    public Color To
    {
        get => to;
        set => Set(ref to, value);
    }

    public bool IsHorizontal
    {
        get => isHorizontal;
        set => Set(ref isHorizontal, value);
    }

    internal override void Join(Actor owner)
    {
        base.Join(owner);
        owner.OwnGradient = this;
    }

    /// <summary>
    /// Both ends are multiplied by the given colour, so a white end shows that colour unchanged.
    /// Clamp continues the end colours outside the area.
    /// </summary>
    internal SKShader ToShader(SKRect area, Color color)
    {
        var end = isHorizontal ? new SKPoint(area.Right, area.Top) : new SKPoint(area.Left, area.Bottom);
        return SKShader.CreateLinearGradient(new(area.Left, area.Top), end, [UiPainter.Plain(from * color), UiPainter.Plain(to * color)], SKShaderTileMode.Clamp);
    }

    protected override void OnEnable() => Actor.Redraw();

    protected override void OnDisable() => Actor.Redraw();

    /// <summary>
    /// Equal values cause no redraw, and properties may be set before there is an actor.
    /// </summary>
    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (HasActor) Actor.Redraw();
    }
}
