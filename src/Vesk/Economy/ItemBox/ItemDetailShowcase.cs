/*
 * Shows the same kind of item dialogs side by side, one in each quarter of the page, with items
 * taken from the master data. Nothing waits for the answers, so a choice made here isn't acted on.
 */
namespace Vesk.Economy;

/// <summary>The dialogs about one item, each on a small screen.</summary>
sealed class ItemDetailShowcase() : GameShowcase("ItemDetail")
{
    protected override void Fill(Actor page)
    {
        var items = MasterDataManager.Instance!.ItemMasterList;
        // The master data must be loaded and hold such an item, since First throws when nothing
        // matches.
        var candy = items.First(item => item.ItemType == ITEM_TYPE.MovingCandy);
        Quarter(page, 0).Ask<ItemChoice>(default, answer => ItemBoxDialogs.Detail(candy, answer)).Forget();
        Quarter(page, 1).Ask<ItemChoice>(default, answer => ItemBoxDialogs.DiscardCard(candy, out _, answer)).Forget();
        Quarter(page, 2).Ask<ItemChoice>(default, answer => ItemBoxDialogs.Detail(items.First(item => item.ItemType == ITEM_TYPE.FormationCard), answer)).Forget();
        Quarter(page, 3).Ask<ItemChoice>(default, answer => ItemBoxDialogs.Detail(items.First(item => item.ItemId == LocalItemUtility.ENERGY_BALL), answer)).Forget();
    }
}
