using System.Numerics;

namespace Kiln;

/// <summary>Something that arranges children or measures itself before a frame is drawn.</summary>
public abstract class LayoutPart : Component
{
    /// <summary>The next one on the same actor.</summary>
    LayoutPart? next;
    Vector2 arrangedSize;
    bool isDirty = true;

    /// <summary>Arranges everything that has changed right now, instead of waiting until the frame is drawn.</summary>
    public static void ArrangeNow() => KilnHost.Current.Ui.Layouts.Arrange();

    /// <summary>Arranges one actor and what is below it, even if it is inactive or the specimen of a mold.</summary>
    public static void ArrangeNow(Actor actor) => LayoutLoop.Arrange([.. actor.AllInChildren<LayoutPart>(alsoInactive: true).Where(part => part.Enabled)]);

    internal bool NeedsWork => (isDirty || arrangedSize != Rect.Size) && !IsDestroyed;

    internal void MarkDirty()
    {
        for (var part = this; part != null; part = part.next) part.isDirty = true;
    }

    internal void Work()
    {
        isDirty = false;
        arrangedSize = Rect.Size;
        Arrange();
    }

    internal override void Join(Actor owner)
    {
        base.Join(owner);
        owner.OwnLayout = Chain([.. owner.Components, this]);
    }

    /// <summary>Links them to each other and returns the first.</summary>
    internal static LayoutPart? Chain(IReadOnlyList<Component> components)
    {
        LayoutPart? next = null;
        foreach (var part in components.OfType<LayoutPart>())
        {
            part.next = next;
            next = part;
        }
        return next;
    }

    private protected abstract void Arrange();

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (HasActor) Actor.Rearrange();
    }

    protected override void OnEnable()
    {
        KilnHost.Current.Ui.Layouts.Add(this);
        isDirty = true;
        Actor.Parent?.Rearrange();
    }

    protected override void OnDisable()
    {
        KilnHost.Current.Ui.Layouts.Remove(this);
        Actor.Parent?.Rearrange();
    }
}
