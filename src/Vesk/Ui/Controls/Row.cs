namespace Vesk;

/// <summary>One entry of a list.</summary>
public sealed class Row : Component
{
    const float PictureWidth = 104, PictureEdge = 26, TextEdge = 36, Gap = 28, LineHeight = 44;

    /// <summary>Makes the whole row a button; null if it doesn't open anything.</summary>
    public SimplePressButtonPane? Button { get; init; }

    public required Image Picture { get; init; }

    /// <summary>For item rows: holds <see cref="Picture"/> and says how many there are.</summary>
    public ItemTile? Tile { get; init; }

    public required Label Name { get; init; }
    public required Label Second { get; init; }

    /// <summary>The third line of an item row, such as how long something lasts.</summary>
    public Label? Note { get; init; }

    /// <summary>For marks, values and buttons: put them on its right edge, and set <see cref="EndWidth"/>.</summary>
    public required Actor End { get; init; }

    /// <summary>Where the texts begin.</summary>
    public float Left => LeadWidth > 0 ? LeadWidth : Tile != null ? Tile.Rect.Width + 50 : Picture.Actor.ActiveSelf ? PictureEdge + PictureWidth + Gap : TextEdge;

    public required float Right { get; init; }

    /// <summary>Where the texts begin beside something that the screen puts at the left edge, such as a <see cref="Ui.Portrait"/>; 0 for none.</summary>
    public float LeadWidth
    {
        get;
        set
        {
            field = value;
            Arrange();
        }
    }

    /// <summary>How much room the texts leave at the right.</summary>
    public float EndWidth
    {
        get;
        set
        {
            field = value;
            Arrange();
        }
    }

    /// <summary>Lets the second line wrap where it needs to; the row grows for it.</summary>
    public bool Wraps
    {
        get;
        set
        {
            field = value;
            Second.Style = value ? TextStyles.Caption with { MaxLines = 2, MinSize = TextStyles.Smallest } : TextStyles.Caption.InOneLine();
            Arrange();
        }
    }

    /// <summary>Shows another entry, for lists that reuse their rows.</summary>
    /// <param name="note">Only an item row shows it.</param>
    public void Set(Picture? picture, string name, string second = "", string note = "")
    {
        Picture.Picture = picture;
        Picture.Actor.ActiveSelf = picture != null;
        (Name.Text, Second.Text) = (name, second);
        Note?.Text = note;
        Arrange();
    }

    /// <summary>Centres its texts, up to three lines.</summary>
    public void Arrange()
    {
        var (hasSecond, hasNote) = (Second.Text.Length > 0, Note is { Text.Length: > 0 });
        Second.Actor.ActiveSelf = hasSecond;
        Note?.Actor.Parent!.ActiveSelf = hasNote;
        End.Rect.Fill(Left, 0, Right);

        var lines = hasSecond && hasNote ? 3 : hasSecond || hasNote ? 2 : 1;
        var more = 0f;
        if (Wraps && hasSecond)
        {
            Place(Second, 0, 2 * LineHeight);
            more = MathF.Max(0, Second.PreferredHeight - LineHeight);
            Rect.Height = MathF.Max(Rect.Height, (lines == 3 ? 186 : 142) + more);
        }
        var height = Rect.Height;
        if (lines == 1)
        {
            Place(Name, 0, height);
            return;
        }
        var top = height / 2 - (lines == 3 ? 74 : 52) - more / 2;
        Place(Name, top, 48);
        top += lines == 3 ? 52 : 56;
        if (hasSecond) Place(Second, top, LineHeight + more);
        if (hasNote) Place(Note!.Actor.Parent!.Rect, lines == 3 ? top + 48 + more : top, LineHeight);
    }

    void Place(Label line, float top, float height) => Place(line.Rect, top, height);

    void Place(RectTransform line, float top, float height) => line.Fill(Left, top, Right + EndWidth, Rect.Height - top - height);
}
