/*
 * Lays out the card whose contents `MatchFigures` fills in later. `Build` makes the card and an
 * invisible table on it, then adds both sides through `Side` and the reasons through `Row` and
 * `Cells`. Whatever hangs on the card itself, such as icons and points, is independent of the
 * table's fading, while energy, colours and rows come and go with the table. All parts are handed
 * to the new `MatchFigures`, so it never has to search for them.
 */
namespace Vesk.Duel;

static class MatchFiguresBuilder
{
    /// <summary>
    /// `TableTop` counts from the upper edge of the card. The table itself begins at 344, so within
    /// it the first row lies at 512 - 344 = 168.
    /// </summary>
    const float Width = 1000, RowHeight = 82, TableTop = 512;

    /// <summary>
    /// `MatchFigures.Setup` fills the rows by index, 0 to 6. Moving, adding or removing a name here
    /// needs the same change there, or figures end up beside the wrong label.
    /// </summary>
    static readonly string[] rows =
    [
        "Label_Result_EnergyLevel", "Label_Result_Role", "Label_Result_Colour", "Label_Result_Position", "Label_Result_Timing", "Label_Result_Skill", "Label_Result_TimeLeft"
    ];

    /// <summary>A dark card of 1000 x 1120; the faces lie over its upper edge.</summary>
    public static MatchFigures Build()
    {
        var card = Ui.Picture(Draw.DarkCard());
        card.Rect.SizeDelta = new(Width, 1120);
        Ui.Text(TextStyles.ButtonL with { Size = 60 }, GameText.GetText("Label_Common_Versus"), Palette.TextOnDark).On(card).Pin(Corner.Top, 0, -40, 160, 80);
        var boost = Ui.Tag(GameText.GetText("CpBoost"), Palette.Turf400, Palette.TextOnTurf, 50).On(card).Pin(Corner.TopLeft, 300, -122);
        var gauge = Ui.TugGauge(0.5f).On(card).Pin(Corner.Top, 0, -282);

        var table = Ui.Group("Table").Add(new CanvasGroup { Alpha = 0 }).On(card).Fill(0, 344);
        // The strip behind the labels, added before the rows so that they lie over it. It is 168 +
        // 82 * 7 + 20 = 762 high and so ends 20 below the last row.
        Ui.Picture(Draw.Flat(Palette.Chalk0.WithAlpha(0.08f), 0)).On(table).Pin(Corner.Top, 0, 0, 300, TableTop - 344 + RowHeight * rows.Length + 20);
        Ui.Text(TextStyles.Caption.Centered(), GameText.GetText("Label_Result_Energy"), Palette.TextOnDark).On(table).Pin(Corner.Top, 0, -56, 280, 60);
        var you = Side(card, table, isUser: true);
        var vs = Side(card, table, isUser: false);
        FigureRow[] figures = [.. rows.Select((textID, row) => Row(table, textID, TableTop - 344 + RowHeight * row))];
        return card.Actor.Add(new MatchFigures { Sides = (you, vs), Gauge = gauge, Rows = figures, Table = table, Boost = boost });
    }

    static PlayerSide Side(Component card, Component table, bool isUser)
    {
        // Offsets are written for the user's side on the left; the sign mirrors them for the
        // right, so 60 becomes -60.
        var (corner, sign) = isUser ? (Corner.TopLeft, 1) : (Corner.TopRight, -1);
        var icon = Ui.PlayerIcon(isUser ? Palette.Turf400 : Palette.Rival200, 176).On(card).Pin(corner, 60 * sign, 100);
        var trophy = Ui.Picture(Draw.Disc(Icons.Trophy, Palette.Gold400, Palette.TextOnLight, 5, Palette.Chalk0)).On(icon).Pin(Corner.TopRight, -4, -96, 78, 78);
        var style = TextStyles.NumberL.Running() with { Size = 92, Wraps = false };
        var points = Ui.Text(isUser ? style.Left() : style.Right(), "0", isUser ? Palette.TextOnDarkAccent : Palette.Rival200).On(card).Pin(corner, 44 * sign, -176, 420, 100);
        var energy = Ui.Picture(null).On(table).Pin(corner, 140 * sign, -16, 132, 132);
        // Lies in the third row, which has no words. That row starts at 168 + 82 * 2 = 332, and
        // (82 - 34) / 2 = 24 centres the picture in it.
        var colour = Ui.Picture(null).On(table).Pin(corner, 60 * sign, -(TableTop - 344 + RowHeight * 2 + 24), 34, 34);
        return card.Actor.Add(new PlayerSide { Icon = icon, Trophy = trophy, Points = points, Energy = energy, Colour = colour });
    }

    static FigureRow Row(Component table, string textID, float top)
    {
        Ui.Picture(Draw.Flat(Palette.Chalk0.WithAlpha(0.12f))).On(table).Across(top, 2, 30);
        var row = Ui.Group(textID).Add(new CanvasGroup()).On(table).Across(top, RowHeight, 0);
        Ui.Text(TextStyles.Caption.Centered().InOneLine() with { Size = 32 }, GameText.GetText(textID), Palette.TextOnDark).On(row).Pin(Corner.Middle, 0, 0, 284, 60);
        return row.Actor.Add(new FigureRow { You = Cells(row, isUser: true), Vs = Cells(row, isUser: false) });
    }

    /// <summary>
    /// Counted from the outer edge, the word takes 44 to 212 and the share 216 to 332. The strip in
    /// the middle starts at (1000 - 300) / 2 = 350, so there is little room to widen a cell.
    /// </summary>
    static (Label Word, Label Share) Cells(Component row, bool isUser)
    {
        var (corner, sign) = isUser ? (Corner.Left, 1) : (Corner.Right, -1);
        var (words, shares) = (TextStyles.Caption.InOneLine() with { Size = 32 }, TextStyles.Chip with { Size = 42, Wraps = false });
        var word = Ui.Text(isUser ? words.Left() : words.Right(), "", Palette.TextOnDarkSecond).On(row).Pin(corner, 44 * sign, 0, 168, 60);
        var share = Ui.Text(isUser ? shares.Right() : shares.Left(), "", Palette.TextOnDark).On(row).Pin(corner, 216 * sign, 0, 116, 60);
        return (word, share);
    }
}
