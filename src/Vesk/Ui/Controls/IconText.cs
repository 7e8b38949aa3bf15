using System.Numerics;

namespace Vesk;

/// <summary>
/// An icon before a text, centred together in their rectangle. A text that is too long shrinks to four fifths; if that isn't enough,
/// it takes two lines, as large as possible without breaking a word.
/// </summary>
sealed class IconText : Component
{
    const float LeastShare = 0.8f, LineHeight = 1.12f;

    (Vector2 Size, string Text, bool HasIcon) arranged;

    public required Label Label { get; init; }
    public required Image Icon { get; init; }
    public required float Gap { get; init; }

    protected override void Awake()
    {
        foreach (var rect in (ReadOnlySpan<RectTransform>)[Icon.Rect, Label.Rect])
        {
            rect.Anchor = Corner.Left;
            rect.Pivot = Corner.Left;
        }
        Arrange();
    }

    protected override void LateUpdate()
    {
        if (arranged != (Rect.Size, Label.Text, Icon.Actor.ActiveSelf)) Arrange();
    }

    void Arrange()
    {
        var hasIcon = Icon.Actor.ActiveSelf;
        arranged = (Rect.Size, Label.Text, hasIcon);
        var before = hasIcon ? Icon.Rect.Width + (Label.Text.Length > 0 ? Gap : 0) : 0;
        var room = MathF.Max(0, Rect.Width - before);
        // Two lines keep away from the plate's edges.
        Label.Rect.SizeDelta = new(room, Rect.Height * 0.9f);
        var fitsOneLine = Label.PreferredWidth * LeastShare <= room;
        Label.Style = Label.Style with
        {
            Align = hasIcon ? TextAlign.Left : TextAlign.Center,
            LineHeight = LineHeight,
            Wraps = !fitsOneLine,
            MaxLines = 2,
            MinSize = fitsOneLine ? Label.Style.Size * LeastShare : TextStyles.Smallest * LeastShare,
            ShrinksFirst = false
        };
        var left = hasIcon ? (room - MathF.Min(room, Label.TextExtent.X)) / 2 : 0;
        Icon.Rect.AnchoredPosition = new(left, 0);
        Label.Rect.AnchoredPosition = new(left + before, 0);
    }
}
