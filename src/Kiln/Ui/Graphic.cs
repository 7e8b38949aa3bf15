using System.Numerics;

namespace Kiln;

/// <summary>Something drawn in a rectangle on a canvas, such as an <see cref="Image"/> or a <see cref="Label"/>.</summary>
public abstract class Graphic : Component, IHitArea
{
    Color color = Color.White;
    Material? material;

    /// <summary>Colours what is drawn; white leaves it as it is.</summary>
    public Color Color
    {
        get => color;
        set => Set(ref color, value);
    }

    public float Alpha
    {
        get => color.A;
        set => Color = color.WithAlpha(value);
    }

    /// <summary>Changes how it looks, pixel by pixel; its shader comes from <see cref="Shader.ForCanvas"/>.</summary>
    public Material? Material
    {
        get => material;
        set => Set(ref material, value);
    }

    /// <summary>Whether a touch ends here, for its own handlers or those of its parents, or falls through to what lies behind.</summary>
    public bool TakesTouches { get; set; } = true;

    bool IHitArea.Covers(Vector2 point) => TakesTouches && Rect.Bounds.Contains(point);

    /// <summary>How far it may draw beyond its rectangle.</summary>
    internal virtual float Overhang => 0;

    /// <summary>What it covered when it was last painted, in pixels of its canvas's target, y down.</summary>
    internal SkiaSharp.SKRect Painted { get; set; }

    /// <summary>The next one on the same actor: it lies in front.</summary>
    internal Graphic? Next { get; private set; }

    internal abstract void Paint(UiPainter painter);

    internal override void Join(Actor owner)
    {
        base.Join(owner);
        owner.OwnGraphic = Chain([.. owner.Components, this]);
    }

    /// <summary>Links them to each other and returns the first.</summary>
    internal static Graphic? Chain(IReadOnlyList<Component> components)
    {
        Graphic? next = null;
        for (var i = components.Count - 1; i >= 0; i--)
        {
            if (components[i] is not Graphic graphic) continue;
            graphic.Next = next;
            next = graphic;
        }
        return next;
    }

    protected override void OnEnable() => Actor.Redraw();

    protected override void OnDisable()
    {
        Actor.Redraw();
        // It may be gone before the canvas looks for it.
        Actor.Canvas?.Lose(Painted);
    }

    private protected void Redraw()
    {
        if (HasActor) Actor.Redraw();
    }

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Redraw();
    }
}
