/*
 * Stacks a header, a grid and a line for the empty case in one vertical layout, then hands the
 * parts that change later to a RankObject on the same actor.
 */
namespace Vesk;

public static partial class Ui
{
    /// <summary>A rank with its cells, for a list; while there are none, a line 72 high. To hide it completely, hide the block itself.</summary>
    /// <param name="empty">Says why there is nothing.</param>
    public static RankObject RankBlock(ABILITY_ID rank, string empty, float cellWidth = 320, float cellHeight = 300)
    {
        var actor = Actor.WithRect("Rank " + rank, rect => rect.SizeDelta = new(1008, 100));
        actor.Add(new VerticalLayout { StretchesChildren = true, FitsHeight = true });

        var head = Actor.WithRect("Head", rect => rect.SizeDelta = new(1008, 84));
        head.SetParent(actor);
        const float edge = 12, gap = 20;
        var phrase = GameText.GetText("Label_Common_Rank");
        var badge = Picture(Draw.Rank(rank)).On(head);
        var word = Text(TextStyles.Section.InOneLine() with { Size = 46 }, phrase.Replace("{0}", "", StringComparison.Ordinal).Trim()).On(head);
        // The badge takes the place of {0}, so the translation decides the order. With "{0} Rank"
        // the badge stands at 12 and the word follows it; with "Rank {0}" the word starts at 12
        // and the badge comes 20 after it.
        var isBadgeFirst = phrase.StartsWith("{0}", StringComparison.Ordinal);
        badge.Pin(Corner.Left, isBadgeFirst ? edge : edge + word.PreferredWidth + gap);
        word.Fill(isBadgeFirst ? edge + badge.Rect.Width + gap : edge);

        // The cast rounds down: 1008 / 320 gives 3 columns, and 3 * 320 + 2 * 24 is just 1008.
        var cells = Grid(cellWidth, cellHeight, 24, (int)(1008 / cellWidth));
        cells.SetParent(actor);
        var none = Picture(Draw.DisabledCard(26)).On(actor);
        none.Rect.Height = 72;
        var plate = Picture(Draw.Rank(rank, 44)).On(none).Pin(Corner.Left, 28);
        // Pinned again now that the width is known, to centre it at 76: a plate 60 wide starts at
        // 46.
        plate.Pin(Corner.Left, 76 - plate.Rect.Width / 2);
        var reason = Text(TextStyles.Body.InOneLine() with { Size = 32 }, empty, Palette.TextOnLightSecond).On(none).Fill(150, 0, 36);
        return actor.Add(new RankObject { Badge = badge, HeaderText = word, Head = head, ContentRoot = cells, EmptyText = reason });
    }
}
