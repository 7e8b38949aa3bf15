using System.Numerics;
using Kiln;

namespace Vesk;

/// <summary>An icon before a text, both together in the middle of their rectangle. A long text shrinks and wraps in the room that is left.</summary>
sealed class IconText : Component
{
    (Vector2 Size, string Text, bool HasIcon) arranged;

    public required Label Label { get; init; }
    public required Image Icon { get; init; }
    public float Gap { get; init; } = 18;

    /// <summary>0 puts them to the left, 1 to the right.</summary>
    public float Align { get; init; } = 0.5f;

    public void Arrange()
    {
        var hasIcon = Icon.Actor.ActiveSelf;
        arranged = (Rect.Size, Label.Text, hasIcon);
        var before = hasIcon ? Icon.Rect.Width + (Label.Text.Length > 0 ? Gap : 0) : 0;
        var room = MathF.Max(0, Rect.Width - before);
        Label.Rect.SizeDelta = new(room, Rect.Height);
        var left = (room - MathF.Min(room, Label.Text.Length > 0 ? Label.TextSize.X : 0)) * Align;
        Icon.Rect.AnchoredPosition = new(left, 0);
        Label.Rect.AnchoredPosition = new(left + before, 0);
    }

    protected override void Awake()
    {
        foreach (var rect in (ReadOnlySpan<RectTransform>)[Icon.Rect, Label.Rect])
        {
            rect.Anchor = Corner.Left;
            rect.Pivot = Corner.Left;
        }
        Label.Style = Label.Style with { Align = TextAlign.Left };
        Arrange();
    }

    protected override void LateUpdate()
    {
        if (arranged != (Rect.Size, Label.Text, Icon.Actor.ActiveSelf)) Arrange();
    }
}
