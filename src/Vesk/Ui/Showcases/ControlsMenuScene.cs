/*
 * Fills a scrolling list on a menu's sheet with options, a grid of items and a row of tiles, each
 * under or after a section title. What goes into the list is added to its content without a
 * position, so the order of the calls matters. The coin chip is put on the menu itself and so is
 * not part of the list's content.
 */
namespace Vesk;

/// <summary>A menu whose sheet scrolls: settings, items and tiles.</summary>
public sealed class ControlsMenuScene : ShowcasePage
{
    public override string Name => "ControlsMenu";

    protected override void Build(Actor page)
    {
        var menu = Ui.MenuFrame("Optionen").On(page);
        var coins = Ui.Chip(Draw.Coin(paid: true), "1.850", 56).On(menu);
        coins.Pin(Corner.TopRight, -190, -60);
        var list = Ui.List().On(menu.Sheet);
        var content = list.Content.Actor;

        Ui.Section("Spiel").On(content);
        var options = new[] { Ui.Option(Icons.Music, "Musik", true), Ui.Option(Icons.Sound, "Soundeffekte", true), Ui.Option(Icons.Leaf, "Energiesparmodus", false) };
        Ui.Options(options).SetParent(content);
        Ui.Section("Konto und Hilfe").On(content);
        var off = Ui.Option(Icons.Bond, "Verknüpftes Konto");
        Ui.Options(Ui.Option(Icons.Globe, "Sprache"), off).SetParent(content);
        off.SetEnabled(false);

        Ui.Section("Gegenstände").On(content);
        string[] items = ["Icon_EnergyBall", "Icon_HighEnergyRed", "Icon_HighEnergyBlue", "Icon_HighEnergyYellow", "Icon_ItemZR", "Icon_Emblem", "Icon_Heart"];
        var tiles = new Component[items.Length];
        // The counts are 1, 4, 13, 28, 49, 76 and 109, so tiles with one, two and three digits
        // appear together.
        for (var i = 0; i < items.Length; i++) tiles[i] = Ui.ItemTile(Assets.Load<Picture>("ItemIcon/" + items[i]), (i * i * 3 + 1).ToString());
        // Five columns of 182 with four gaps of 24 make 1006, just within the 1008 of the row
        // below. Seven tiles therefore fill one line and begin a second.
        Ui.Grid(182, 182, 24, 5, tiles).SetParent(content);

        // The three tiles are pinned to the left, middle and right of a box with a fixed size, and
        // the list gets that box as a single entry.
        var row = Actor.WithRect("Tiles", rect => rect.SizeDelta = new(1008, 226));
        row.SetParent(content);
        var bag = Ui.MenuTile(Icons.Bag, "Gegenstände").On(row).Pin(Corner.Left, 16);
        Ui.MenuTile(Icons.Shop, "Shop").On(row).Pin(Corner.Middle);
        Ui.MenuTile(Icons.People, "Freunde").On(row).Pin(Corner.Right, -16);
        bag.SetBadge("!");
    }
}
