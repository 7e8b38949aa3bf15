/*
 * Lays out the bag as one scrolling list with a header for each section, and tabs that jump to
 * those headers. Build makes the tabs and the empty list; Show fills it and notes in a shared
 * array which header starts which section. The tabs look that up when they need a position, so
 * they keep working after the list is filled again. A press on a tile goes out through Chosen.
 */
namespace Vesk.Economy;

/// <summary>The items in their sections. A tab scrolls to each.</summary>
sealed class ItemShelves : Component
{
    /// <summary>
    /// The order here is that of the tabs and of the shelves, and an index into this table is also
    /// one into the header numbers.
    /// </summary>
    static readonly (Category Category, string Text, string Icon)[] sections =
    [
        (Category.Battle, "Battle", Icons.Ball),
        (Category.Enhance, "Training", Icons.Cone),
        (Category.Boost, "Boost", Icons.Boost),
        (Category.Stadium, "Stadium", Icons.Stadium)
    ];

    /// <summary>Which header of the layout begins each section: the note in an empty one counts as a header too.</summary>
    readonly int[] headers = new int[sections.Length];

    public required DraggableScrollView List { get; init; }
    public required OriginalLayoutGroup Layout { get; init; }

    /// <summary>Called with the item that was pressed.</summary>
    public Action<ItemDataValue>? Chosen { get; set; }

    public static ItemShelves Build()
    {
        var tabs = Ui.TabBar([.. sections.Select(section => Ui.Tab(GameText.GetText(section.Text), section.Icon))]);
        // Five tiles side by side.
        var list = Ui.ScrollArea("Shelves", margin: 29);
        var layout = list.Content.Actor.Add(new OriginalLayoutGroup { CellSize = new(204, 202), HeaderAutoSizeWidth = true });
        var shelves = Ui.Group("ItemShelves", list.Fill(0, 152).Actor, tabs.Across(36).Actor).Add(new ItemShelves { List = list, Layout = layout });
        // The header number is read at the time of the call, not here, where the numbers are all
        // still zero.
        shelves.Actor.Add(new SectionTabs { Tabs = tabs, List = list, PlaceOf = section => layout.GetHeaderNormalizePosition(shelves.headers[section]) });
        return shelves;
    }

    /// <summary>Replaces what was shown; the list stays where it was scrolled to.</summary>
    public void Show(IEnumerable<ItemDataValue> items)
    {
        Layout.Clear();
        // Goes through a copy, so that removing children can't disturb the loop.
        foreach (var old in List.Content.Actor.Children.ToArray()) old.Destroy();
        // A lookup gives an empty sequence for a category without items, so the loop below needs
        // no check.
        var shelves = items.ToLookup(ShelfOf);
        var count = 0;
        for (var i = 0; i < sections.Length; i++)
        {
            var (category, text, _) = sections[i];
            var header = Ui.CategoryHeader(category, GameText.GetText(text));
            header.Rect.Height = 76;
            Layout.Add(header, header: true);
            // Numbers only headers, not tiles. If just the second section is empty, its note takes
            // number 2 and the four sections begin at 0, 1, 3 and 4.
            headers[i] = count++;
            foreach (var item in shelves[category]) Layout.Add(Tile(item));
            if (shelves.Contains(category)) continue;
            Layout.Add(Nothing(), header: true);
            count++;
        }
        // An empty strip that leaves room below the last shelf. It is a header too, but comes
        // after all sections and so shifts none of their numbers.
        Layout.Add(Actor.WithRect("End", rect => rect.SizeDelta = new(0, 60)), header: true);
        Layout.CalcLayout();
    }

    /// <summary>Whatever enlarges or renames something is among the things for stadiums.</summary>
    static Category ShelfOf(ItemDataValue item)
    {
        const int upgrades = 6;
        // Falls back to 0 if the item has no master data. An item whose category is in none of the
        // sections gets no tile.
        var category = MasterDataManager.Instance?.GetItemMaster(item.ItemId)?.CategoryId ?? 0;
        return category == upgrades ? Category.Stadium : (Category)category;
    }

    ItemUI Tile(ItemDataValue value)
    {
        var item = Ui.BagItem(value);
        // Chosen is read when the tile is pressed, so it may be set after the list was filled.
        item.Tile.Button.OnReactionComplete = _ => Chosen?.Invoke(value);
        return item;
    }

    static Actor Nothing()
    {
        var line = Actor.WithRect("Nothing", rect => rect.SizeDelta = new(0, 172));
        var card = Ui.Picture(Draw.DisabledCard(26)).On(line).Fill(11, 10, 11, 10);
        Ui.Picture(Draw.EmptyGoal()).On(card).Pin(Corner.Left, 40, 0, 180, 109);
        Ui.Text(TextStyles.Row.InOneLine(), GameText.GetText("Label_Items_EmptyTitle")).On(card).At(262, 26, 700, 52);
        Ui.Text(TextStyles.Body.InOneLine(), GameText.GetText("Label_Items_EmptyText"), Palette.TextOnLightSecond).On(card).At(262, 78, 700, 48);
        return line;
    }
}
