namespace Kiln;

/// <summary>Fades or disables everything on its actor and below at once.</summary>
public sealed class CanvasGroup : Component
{
    float alpha = 1;

    /// <summary>At 0 nothing is drawn, but touches still count.</summary>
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

    /// <summary>If false, touches fall through to what lies behind.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>If false, touches end here and do nothing.</summary>
    public bool Interactable { get; set; } = true;

    internal override void Join(Actor owner)
    {
        base.Join(owner);
        owner.OwnGroup = this;
    }

    protected override void OnEnable() => Actor.Redraw();

    protected override void OnDisable() => Actor.Redraw();
}
