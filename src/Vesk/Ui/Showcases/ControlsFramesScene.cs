/*
 * Fills a menu frame from top to bottom: two extras in the head, three light cards, a dark area
 * and a bar at the foot. Nothing here reacts to touches; the page shows how figures, facts and
 * changes fit their cards. Offsets are fixed numbers that build on the heights above them, so a
 * taller card means moving what follows.
 */
namespace Vesk;

/// <summary>A menu with a full head and foot, and cards with figures.</summary>
public sealed class ControlsFramesScene : ShowcasePage
{
    public override string Name => "ControlsFrames";

    protected override void Build(Actor page)
    {
        var frame = Ui.MenuFrame("Freundschaftsspieler").On(page);
        frame.AddToHead(Ui.Chip(Icons.Card, "9,999 / 9,999", 72));
        frame.AddToHead(Ui.RoundButton(Icons.Filter, RoundButtonKind.Dark));

        var numbers = Ui.Card(1008, 190).On(frame.Sheet).Across(36);
        var row = Ui.Stats(
            Ui.Stat("Played", "9,999"), Ui.Stat("Gewonnen", "8", color: Palette.TextOnLightAccent),
            Ui.Stat("負け", "0", color: Palette.TextOnLightSecond), Ui.Stat("Win rate", "66.7%"));
        row.On(numbers).Fill(36, 36, 36, 30);

        // The card above ends at 36 + 190 = 226, and this one begins 18 lower. It ends at 392, and
        // the next keeps the same gap by starting at 410.
        var facts = Ui.Card(1008, 148).On(frame.Sheet).Across(244);
        // Three columns of 300 with two gaps of 18 need 936, and the card offers 1008 - 60 = 948.
        // Its height of 148 less 24 above and below leaves exactly the 100 of a cell.
        var grid = Ui.Grid(300, 100, 18, 3, Ui.Fact(Icons.Club, "Eigentümer", "Sofia_22"), Ui.Fact(Icons.Trophy, "最多貢献者", "みかづき"), Ui.Fact(Icons.Home, "Home", "9,999"));
        grid.On(facts).Fill(30, 24, 30, 24);

        var changes = Ui.Card(1008, 120).On(frame.Sheet).Across(410);
        Ui.Change("1,850", "1,775").On(changes).Pin(Corner.Left, 36);
        Ui.Change("LV 37", "LV 38").On(changes).Pin(Corner.Right, -36);

        var dark = Ui.Picture(Draw.MenuFrame()).On(frame.Sheet).Across(560, 720, 0);
        var left = Ui.DarkCard(1000, 240).On(dark).Pin(Corner.Top, 0, -36);
        var battles = Ui.Stats(Ui.Stat("Battles", "142", onDark: true), Ui.Stat("Won", "95", onDark: true, color: Palette.TextOnDarkAccent), Ui.Stat("Lost", "47", onDark: true));
        battles.On(left).Fill(44, 60, 44, 60);
        // The upper dark card reaches down to 36 + 240 = 276, so 300 leaves a gap of 24. This one
        // ends at 490, which is 40 above the dots.
        Ui.DarkCard(1000, 190).On(dark).Pin(Corner.Top, 0, -300);
        Ui.PageDots(3, 1).On(dark).Pin(Corner.Top, 0, -530);
        Ui.TapPrompt("Tippen zum Fortfahren").On(dark).Pin(Corner.Bottom, 0, 50);

        var no = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, "Entfernen", Icons.Trash);
        var yes = Ui.Button(ButtonKind.Primary, ButtonSize.Large, "すべて受け取る", Icons.Present);
        Ui.FootBar(Ui.Pager(0, 3), no, yes).On(frame.Sheet);
    }
}
