/*
 * Builds a menu whose three tabs hold a long ranking, a grid of player cards and item tiles under
 * headers. The two infinite lists each take a pair of functions: one makes a blank row or card,
 * the other fills it for an index, so whatever depends on the index belongs in the second. Build
 * places the tabs first and then gives both lists their counts. Both lists draw on one static
 * array of players, while the item page is built whole from literals.
 */
using Vesk.Town;

namespace Vesk;

/// <summary>A menu with three pages: a list of ten thousand, cards side by side, and items in sections.</summary>
public sealed class WidgetsListsScene : ShowcasePage
{
    /// <summary>
    /// DistinctBy keeps the first entry for each BaseId, in the order of the table. At least one
    /// player is needed, because ShowRanked takes a remainder by the length.
    /// </summary>
    static readonly MD_PlayerMaster[] players = [.. GameData.Installed.Read<MD_PlayerMaster[]>("master/player.json").DistinctBy(player => player.BaseId)];

    public override string Name => "WidgetsLists";

    /// <summary>Enough for the portraits to load.</summary>
    public override double Seconds => 6;

    protected override void Build(Actor page)
    {
        var menu = Ui.MenuFrame("Widgets").On(page);
        var ranking = Ui.InfiniteList(Ranked, ShowRanked, padding: 24);
        var cards = Ui.InfiniteList(Card, ShowCard, columns: 3, spacing: 24, padding: 24);
        Ui.TabPages(Ui.TabBar("10,000", "Cards", "Sections"), ranking.Actor, cards.Actor, Items().Actor).On(menu.Sheet);
        ranking.Init(10_000);
        // One card for each player, which is why ShowCard can index the array directly, while the
        // ranking has to wrap around.
        cards.Init(players.Length);
    }

    static Row Ranked()
    {
        var row = Ui.Row(Draw.Face(null), "", " ");
        Ui.StringNumber("", 0, "SP").On(row.End).Pin(Corner.Right, 0, 0, 220, 60).Label.Style = TextStyles.Chip with { Size = 46, Align = TextAlign.Right };
        row.EndWidth = 240;
        return row;
    }

    static void ShowRanked(int index, Row row)
    {
        // Wraps the index into the array in steps of seven, so that neighbouring rows differ: with
        // 100 players, index 15 gives 105 % 100 = 5.
        var player = players[index * 7 % players.Length];
        row.Name.Text = $"{index + 1}  {(index % 3 == 0 ? player.Names?.JA : player.Names?.EN)}";
        row.Second.Text = $"{player.Position} · {player.Ability}";
        // Runs from 9999 in the first row down to 0 in the last. The lookup relies on Ranked
        // having put the counter inside End.
        row.End.GetInChildren<StringNumberUI>()!.Number = 9999 - index;
        row.Picture.ShowFace(LoadAssetUtility.LoadSoccerPlayerImageFront(player));
    }

    static PlayerCard Card()
    {
        var card = Ui.Card(320, 388);
        var ground = Ui.Group("Ground").Add(new Mask { Radius = 30 }).On(card);
        Ui.Picture(Draw.Flat(Draw.PaleGround)).On(ground).Across(0, 290, 0);
        var picture = Ui.Picture(null).On(ground).Pin(Corner.Top, 0, 0, 290, 290);
        var name = Ui.Marquee(TextStyles.Row with { Size = 38 }, "", isCentered: true).On(card).Pin(Corner.Bottom, 0, 18, 280, 60);
        return card.Actor.Add(new PlayerCard { Picture = picture, Title = name });
    }

    static void ShowCard(int index, PlayerCard card)
    {
        card.Title.Text = players[index].Names?.EN ?? "";
        card.Title.ScrollStart();
        card.Picture.ShowBust(LoadAssetUtility.LoadSoccerPlayerImageFront(players[index]));
    }

    static DraggableScrollView Items()
    {
        var list = Ui.ScrollArea(margin: 30);
        var layout = list.Content.Actor.Add(new OriginalLayoutGroup { CellSize = new(204), HeaderAutoSizeWidth = true });
        (Category Category, string[] Icons)[] sections =
        [
            (Category.Battle, ["Icon_EnergyBall", "Icon_HighEnergyRed", "Icon_HighEnergyBlue", "Icon_HighEnergyYellow", "Icon_ItemZR", "Icon_ItemZC", "Icon_Emblem"]),
            (Category.Enhance, ["Icon_Heart", "Icon_Emblem"]),
            (Category.Boost, ["Icon_MovingCandy", "Icon_EnergyBall", "Icon_Heart"])
        ];
        foreach (var (category, icons) in sections)
        {
            // The Enhance category has its text under the key "Training"; the others use the name
            // of their enum value.
            var header = Ui.CategoryHeader(category, GameText.GetText(category == Category.Enhance ? "Training" : category.ToString()));
            header.Rect.Height = 96;
            layout.Add(header, header: true);
            // The number is only sample text made from the name's length: "Icon_Heart" has 10
            // letters and shows 70, "Icon_HighEnergyYellow" has 21 and shows 147 % 130 = 17.
            foreach (var icon in icons) layout.Add(Ui.ItemTile(Assets.Load<Picture>("ItemIcon/" + icon), (icon.Length * 7 % 130).ToString()));
        }
        layout.CalcLayout();
        return list;
    }

    sealed class PlayerCard : Component
    {
        public required Image Picture { get; init; }
        public required AutoScrollText Title { get; init; }
    }
}
