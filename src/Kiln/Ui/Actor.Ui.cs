namespace Kiln;

public sealed partial class Actor
{
    /// <summary>The canvas that begins here, if one does.</summary>
    internal Canvas? OwnCanvas { get; set; }

    /// <summary>What arranges or measures this rectangle, if anything does.</summary>
    internal LayoutPart? OwnLayout { get; set; }

    /// <summary>The first of the graphics on it; each knows the next.</summary>
    internal Graphic? OwnGraphic { get; set; }

    internal CanvasGroup? OwnGroup { get; set; }
    internal Mask? OwnMask { get; set; }

    /// <summary>The canvas it stands on.</summary>
    public Canvas? Canvas
    {
        get
        {
            for (var actor = this; actor != null; actor = actor.Parent)
                if (actor.OwnCanvas is { } canvas) return canvas;
            return null;
        }
    }

    /// <summary>A component has left it.</summary>
    void Forget(Component component)
    {
        if (OwnCanvas == component) OwnCanvas = null;
        if (OwnGroup == component) OwnGroup = null;
        if (OwnMask == component) OwnMask = null;
        if (component is Graphic) OwnGraphic = Graphic.Chain(components);
        if (component is LayoutPart) OwnLayout = LayoutPart.Chain(components);
    }

    /// <summary>It and what is below it must be painted again.</summary>
    internal void Redraw() => Canvas?.Redraw(this);

    /// <summary>Its size, or what it wants, has changed: the layouts above look again.</summary>
    internal void Rearrange()
    {
        for (var actor = this; actor is { OwnCanvas: null }; actor = actor.Parent)
            actor.OwnLayout?.MarkDirty();
    }

    /// <summary>It came, went, or changed its place among its siblings.</summary>
    internal void TreeChanged()
    {
        Transform.Touch();
        Rearrange();
    }
}
