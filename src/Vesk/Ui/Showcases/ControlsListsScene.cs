/*
 * Lays out on one menu sheet what lists are made of: a sort row, people with portraits, item
 * tiles, hearts, lines of text, a carousel and stocks of coins. Positions are fixed, and the loops
 * derive theirs from the index, so another name or icon would run into what comes below or beside
 * it.
 */
namespace Vesk;

/// <summary>What stands above and inside lists of people, cards and items.</summary>
public sealed class ControlsListsScene : ShowcasePage
{
    public override string Name => "ControlsLists";

    protected override void Build(Actor page)
    {
        var frame = Ui.MenuFrame("Friend players").On(page);
        frame.AddToHead(Ui.Stock(null, "128 / 150"));
        Ui.SortRow(Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, "", Icons.Trash)).On(frame.Sheet).Across(36, margin: 40);

        string[] names = ["Tomo", "Friederike-Charlotte von Oppenheimer", "小林ゆい"];
        for (var i = 0; i < names.Length; i++)
        {
            // Rows are 174 high and 190 apart, which leaves 16 between them. They start at 170,
            // 360 and 550, and the last ends at 724, above the tiles at 770.
            var row = Ui.Row(null, names[i], "Zuletzt gesehen vor 2 Stunden", opens: true).On(frame.Sheet).Across(170 + i * 190, 174);
            var portrait = Ui.Portrait().On(row).Pin(Corner.Left, 24);
            // Show takes a task, so the picture that is already loaded is wrapped in a completed
            // one. The levels are 7, 999 and 9, which puts the widest number beside the longest
            // name.
            portrait.Show(Task.FromResult(Assets.Load<Picture>("TeamEmblem/1")), GameText.GetText("Word_Level") + (i == 1 ? 999 : 7 + i));
            row.LeadWidth = 176;
        }

        // Tiles stand at 44, 274 and 504, and the first two are marked as new.
        string[] icons = ["Icon_MovingCandy", "Icon_ItemZC", "Icon_ItemZR"];
        for (var i = 0; i < icons.Length; i++)
            Ui.ItemTile(Assets.Load<Picture>("ItemIcon/" + icons[i]), "9,999").On(frame.Sheet).At(44 + i * 230, 770).SetNew(i < 2);
        // 734 is 44 + 3 * 230, so this tile continues the row of the loop as its fourth.
        var ready = Ui.ItemTile(Assets.Load<Picture>("ItemIcon/Icon_Heart"), "1").On(frame.Sheet).At(734, 770);
        ready.SetTick(TickState.Ready);
        Ui.Heart(10, 100, isReached: false).On(frame.Sheet).At(820, 996);
        Ui.Heart(15, 130).On(frame.Sheet).At(920, 980);
        Ui.Lines(
            Ui.Line("2026/01/15 08:41:20", "2 - 1", Palette.TextOnLightAccent), Ui.Line("Hat einen Spieler vom Rang BB gewonnen", "Joaquín Barrelo"),
            Ui.Line("特殊スキルを習得しました", "みかづき")).On(frame.Sheet).Pin(Corner.Top, 0, -1130);

        string[] pages = ["1", "2", "3"];
        var carousel = Ui.Carousel([.. pages.Select(page => Ui.Text(TextStyles.NumberL, page, Palette.TextOnDark).Fill().Actor)]);
        var dark = Ui.Picture(Draw.MenuFrame()).On(frame.Sheet).Across(1420, 296, 0);
        carousel.On(dark).Fill(0, 20, 0, 20).Show(1);
        Ui.Stock(Draw.Coin(paid: true), "9,999,999").On(frame.Sheet).At(44, 1010);
        Ui.Stock(Draw.Coin(paid: false), "0").On(frame.Sheet).At(460, 1010);
    }
}
