namespace Kiln;

public sealed partial class Actor
{
    /// <summary>The canvas on this actor, if any.</summary>
    internal Canvas? OwnCanvas { get; set; }

    /// <summary>What arranges or measures this rectangle, if anything does.</summary>
    internal LayoutPart? OwnLayout { get; set; }

    /// <summary>The first graphic on it; each one links to the next.</summary>
    internal Graphic? OwnGraphic { get; set; }

    internal CanvasGroup? OwnGroup { get; set; }
    internal Mask? OwnMask { get; set; }

    /// <summary>The canvas it is on.</summary>
    public Canvas? Canvas
    {
        get
        {
            for (var actor = this; actor != null; actor = actor.Parent)
                if (actor.OwnCanvas is { } canvas) return canvas;
            return null;
        }
    }

    /// <summary>Unlinks a removed component.</summary>
    void Forget(Component component)
    {
        if (OwnCanvas == component) OwnCanvas = null;
        if (OwnGroup == component) OwnGroup = null;
        if (OwnMask == component) OwnMask = null;
        if (component is Graphic) OwnGraphic = Graphic.Chain(components);
        if (component is LayoutPart) OwnLayout = LayoutPart.Chain(components);
    }

    /// <summary>Marks it and everything below it for repainting.</summary>
    internal void Redraw() => Canvas?.Redraw(this);

    /// <summary>Called when its size or its layout wishes change: makes the layouts above run again.</summary>
    internal void Rearrange()
    {
        for (var actor = this; actor is { OwnCanvas: null }; actor = actor.Parent)
            actor.OwnLayout?.MarkDirty();
    }

    /// <summary>Called when it is added, removed, or moved among its siblings.</summary>
    internal void TreeChanged()
    {
        Transform.MarkChanged();
        Rearrange();
    }
}
