namespace Kiln;

/// <summary>Fades, blocks or silences everything on its actor and below at once.</summary>
public sealed class CanvasGroup : Component
{
    float alpha = 1;

    /// <summary>0 also saves the drawing, but not the touches.</summary>
    public float Alpha
    {
        get => alpha;
        set
        {
            if (alpha == value) return;
            alpha = value;
            if (HasActor) Actor.Redraw();
        }
    }

    /// <summary>Without it touches fall through to what lies behind.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>Without it touches end here and do nothing.</summary>
    public bool Interactable { get; set; } = true;

    internal override void Join(Actor owner)
    {
        base.Join(owner);
        owner.OwnGroup = this;
    }

    protected override void OnEnable() => Actor.Redraw();

    protected override void OnDisable() => Actor.Redraw();
}
