/*
 * Lays out several reasons as columns of one dark card. Build lets Cell make each column first,
 * because the widths can be shared out only once the texts are measured. A cell holds the name,
 * both percentages and, if the reason is counted, the signs that explain them.
 */
namespace Vesk.Duel;

/// <summary>The smaller reasons, side by side on one card.</summary>
static class ReasonCard
{
    public const float Height = 168;

    const float Margin = 14;

    public static CanvasGroup Build(IReadOnlyList<Reason> reasons)
    {
        var card = Ui.Picture(Draw.DarkCard(30)).Actor.Add(new CanvasGroup());
        card.Rect.SizeDelta = new(ResultPages.Width, Height);
        // Each has room for its words, and an equal part of what is left.
        var cells = reasons.Select(Cell).ToArray();
        var needed = cells.Select(static cell => cell.AllInChildren<Label>().Max(static label => label.PreferredWidth)).ToArray();
        // The spare width is split evenly, not in proportion: with 900 to fill and words 200, 250
        // and 150 wide, each cell gains 100 and they become 300, 350 and 250. If the words need
        // more than there is, the spare part is negative and the cells shrink instead.
        var (x, spare) = (Margin, (ResultPages.Width - 2 * Margin - needed.Sum()) / cells.Length);
        for (var i = 0; i < cells.Length; i++)
        {
            cells[i].On(card).At(x, 0, needed[i] + spare, Height);
            x += needed[i] + spare;
        }
        return card;
    }

    static Actor Cell(Reason reason)
    {
        var cell = Ui.Group(reason.TextID);
        Ui.Text(TextStyles.Caption.Centered().InOneLine(), GameText.GetText(reason.TextID), Palette.TextOnDarkSecond).On(cell).Across(18, 42, 8);
        // Compares the rounded percentages, not the shares, so that equal figures never show a
        // winner: 1.052 and 1.058 both read 105 and stay unmarked.
        var (you, vs) = (Reason.Percent(reason.You.Share), Reason.Percent(reason.Vs.Share));
        var text = reason.IsCounted ? $"{Marked(you, you > vs, Palette.TextOnDarkAccent)} : {Marked(vs, vs > you, Palette.Rival200)}" : "-- : --";
        Ui.Text(TextStyles.Chip with { Size = 42, Wraps = false }, text, you == vs ? Palette.TextOnDarkSecond : Palette.TextOnDark, readsTags: true).On(cell).Across(62, 50, 4);
        if (reason.IsCounted) Signs(reason.You.Sign, reason.Vs.Sign).On(cell).Across(116, 38, 6);
        return cell;
    }

    static Component Signs(Sign you, Sign vs)
    {
        var style = TextStyles.Caption.Centered().InOneLine() with { Size = TextStyles.Smallest };
        // Pictures are used only if both sides have one; otherwise both are shown by their words.
        if (you.Picture == null || vs.Picture == null) return Ui.Text(style, $"{you.Word} · {vs.Word}", Palette.TextOnDarkSecond);
        const float height = 24;
        var row = Ui.Group("Signs").Add(new CanvasGroup());
        Ui.Text(style, "·", Palette.TextOnDarkSecond).On(row).Pin(Corner.Middle);
        foreach (var (picture, side) in new[] { (you.Picture, -1), (vs.Picture, 1) })
        {
            // The inner edges stay 14 from the middle whatever the shape: a 60 by 40 picture
            // becomes 36 wide and is centred 32 away.
            var width = height * picture.Width / picture.Height;
            Ui.Picture(picture).On(row).Pin(Corner.Middle, side * (width / 2 + 14), 0, width, height);
        }
        return row;
    }

    static string Marked(int share, bool isBetter, Color color)
    {
        var text = GameText.GetText("Percent", share);
        return isBetter ? $"<color=#{color.ToHex()}>{text}</color>" : text;
    }
}
