namespace Vesk;

/// <summary>Centred text in lines of about the same length, so that no word is left alone. As high as it needs to be.</summary>
sealed class Paragraph : Component
{
    (float Width, string Text, TextStyle Style) arranged;

    public required Label Label { get; init; }

    protected override void Awake() => Arrange();

    protected override void LateUpdate()
    {
        if (arranged != (Rect.Width, Label.Text, Label.Style)) Arrange();
    }

    void Arrange()
    {
        arranged = (Rect.Width, Label.Text, Label.Style);
        var label = Label.Rect;
        label.Anchor = Corner.Middle;
        label.SizeDelta = new(Rect.Width, 100);
        if (Label.LineCount > 1) Balance();
        label.SizeDelta = label.SizeDelta with { Y = MathF.Ceiling(Label.PreferredHeight) };
        Rect.Height = label.Height;
    }

    /// <summary>Finds the smallest width that takes no extra line and no smaller type, cuts nothing off and ends no line worse.</summary>
    void Balance()
    {
        var (lines, cost, size, isCut) = (Label.LineCount, Label.EndCost, Label.ShownFontSize, Label.IsCut);
        var (least, enough) = (Rect.Width / 2, Rect.Width);
        while (enough - least > 8)
        {
            var width = (least + enough) / 2;
            Label.Rect.Width = width;
            if (Label.LineCount > lines || Label.EndCost > cost || Label.ShownFontSize < size || Label.IsCut && !isCut) least = width;
            else enough = width;
        }
        Label.Rect.Width = enough;
    }
}
