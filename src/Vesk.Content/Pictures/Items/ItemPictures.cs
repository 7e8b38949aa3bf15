/*
 * Finds the picture for an item's icon name, or null if there is none. Ordinary icons go through
 * Find, which tries the designed looks first and then the item master for the kind. If several
 * items share an icon, the first one decides its kind. Country flags, position flags and formation
 * cards are left out of that list, as they have methods here that build a look from the name. The
 * master tables are read once, on first use.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>The pictures of items, by the icon names of the master tables.</summary>
static class ItemPictures
{
    /// <summary>The kinds of items by their icons. An icon without a design of its own yet shows the one for its kind.</summary>
    static readonly Lazy<Dictionary<string, ITEM_TYPE>> declared = new(() =>
        GameData.Installed.Read<MD_ItemMaster[]>("master/item.json")
            .Where(item => item.Resource?.Icon != null && item.ItemType is not (ITEM_TYPE.CountryFlag or ITEM_TYPE.PositionFlag or ITEM_TYPE.FormationCard))
            .GroupBy(item => item.Resource!.Icon!)
            .ToDictionary(items => items.Key, items => items.First().ItemType));

    static readonly Lazy<MD_FormationMaster[]> formations = new(() => GameData.Installed.Read<MD_FormationMaster[]>("master/formation.json"));

    public static Picture? OnTile(string icon) => Find(icon)?.OnTile();

    public static Picture? Bare(string icon) => Find(icon)?.Bare();

    /// <param name="name">"Flag_JP"</param>
    public static Picture? CountryFlag(string name) =>
        name.StartsWith("Flag_", StringComparison.Ordinal) && Flags.Cloth(name[5..]) is { } cloth ? new ItemLook(ItemLook.Plain, ItemFlags.Country(cloth)).OnTile() : null;

    /// <param name="name">"French/Icon_FlagST_French"</param>
    public static Picture? PositionFlag(string name) =>
        PositionPictures.Read(name, "Icon_Flag") is var (position, letters) ? new ItemLook(ItemLook.Plain, ItemFlags.Position(position, letters)).OnTile() : null;

    /// <param name="name">"Formation_442"</param>
    public static Picture? Formation(string name)
    {
        var formation = formations.Value.FirstOrDefault(formation => formation.Resource?.Image == name);
        // Null both for an unknown name and for a formation without positions.
        return formation?.Positions == null ? null : new ItemLook(ItemLook.Common, (canvas, area) => FormationBoard.Paint(canvas, area, formation.Positions), ItemLook.FullShare).OnTile();
    }

    static ItemLook? Find(string icon)
    {
        if (ItemLooks.All.TryGetValue(icon, out var look)) return look;
        if (!declared.Value.TryGetValue(icon, out var type)) return null;
        // Logged only for icons that the item master knows; an unknown name returns null above
        // without a word.
        Log.Missing($"There is no drawing for \"{icon}\".");
        return ItemLooks.ForKind(type);
    }
}
