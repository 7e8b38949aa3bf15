/*
 * Builds the page of one person in two areas: a column with level, name, experience and figures,
 * and a sheet with fact cards and buttons. Entries of the column are added one after another
 * without positions, while those on the sheet and the costume button are placed by number.
 */
namespace Vesk;

/// <summary>The frame of pages about one person.</summary>
public sealed class ControlsPersonScene : ShowcasePage
{
    public override string Name => "ControlsPerson";

    protected override void Build(Actor page)
    {
        var person = Ui.PersonPage(number: "10");
        person.On(page);
        Ui.InLine(14, Ui.Tag(GameText.GetText("Word_Level") + 37, Palette.Turf400, Palette.TextOnTurf, 66), Ui.Picture(Draw.Position(Contract.POSITION_ID.CAM, height: 66))).On(person.Column);
        // The with expression makes a changed copy of the style, so the size of 96 applies to this
        // name only.
        Ui.Text(TextStyles.NumberM.Left() with { Size = 96 }, "みかづき", Palette.TextOnDark).On(person.Column);
        Ui.Gauge(1240, 2000, "EXP", onDark: true).On(person.Column).Rect.Width = 430;
        Ui.Stat("CP", "3,126", onDark: true, size: 124).On(person.Column).Rect.Width = 430;
        Ui.InLine(14, Ui.Chip(Icons.Heart, "9,999"), Ui.Chip("", "Linker Fuß")).On(person.Column);
        Ui.HudButton(Icons.Shirt, "Costume").On(page).At(914, 850);

        // Two columns of 490 and a gap of 20 make the 1000 given as width. Four cards form two
        // lines, 380 high in total, so they end at 420, above the buttons at 520.
        Ui.Grid(490, 180, 20, 2,
            Ui.FactCard(Ui.Fact(Icons.Trophy, "Award", "Giant Killer")), Ui.FactCard(Ui.Fact(Icons.Club, "Mannschaft", "Oosterdam Lions")),
            Ui.FactCard(Ui.Fact(Icons.Stadium, "ホーム", "河岸公園球場"), opens: false), Ui.FactCard(Ui.Fact(Icons.Ball, "Spiele", "Kampfprotokoll"))).On(person.Sheet).Pin(Corner.Top, 0, -40, 1000);
        Ui.RoundButton(Icons.Chat).On(person.Sheet).At(60, 520).SetDot();
        Ui.HudButton(Icons.Present, "Geschenke", 120).On(person.Sheet).At(260, 520);
    }
}
