namespace Kiln;

/// <summary>Something that arranges children or measures itself before a frame is drawn.</summary>
public abstract class LayoutPart : Component
{
    /// <summary>Another one on the same actor.</summary>
    LayoutPart? next;

    internal bool IsDirty { get; private set; } = true;

    internal void MarkDirty()
    {
        for (var part = this; part != null; part = part.next) part.IsDirty = true;
    }

    internal override void Join(Actor owner)
    {
        base.Join(owner);
        next = owner.OwnLayout;
        owner.OwnLayout = this;
    }
}
