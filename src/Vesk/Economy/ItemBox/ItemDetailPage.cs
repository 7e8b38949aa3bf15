/*
 * Shows four item dialogs at once in a grid of two by two: the detail of a candy, the card for
 * discarding it, the detail of a formation card and that of the energy ball. Each is asked on a
 * stage of its own, and its answer is dropped.
 */
using System.Numerics;

namespace Vesk.Economy;

/// <summary>The dialogs about one item, each on a small screen.</summary>
sealed class ItemDetailPage() : GamePage("ItemDetail")
{
    protected override void Fill(Actor page)
    {
        var items = MasterDataManager.Instance!.ItemMasterList;
        var candy = items.First(item => item.ItemType == ITEM_TYPE.MovingCandy);
        Stage(page, 0).Ask<ItemChoice>(default, answer => ItemBoxDialogs.Detail(candy, answer)).Forget();
        Stage(page, 1).Ask<ItemChoice>(default, answer => ItemBoxDialogs.DiscardCard(candy, out _, answer)).Forget();
        Stage(page, 2).Ask<ItemChoice>(default, answer => ItemBoxDialogs.Detail(items.First(item => item.ItemType == ITEM_TYPE.FormationCard), answer)).Forget();
        Stage(page, 3).Ask<ItemChoice>(default, answer => ItemBoxDialogs.Detail(items.First(item => item.ItemId == LocalItemUtility.ENERGY_BALL), answer)).Forget();
    }

    static DialogStage Stage(Actor page, int place)
    {
        var stage = DialogStage.Build("Stage");
        var screen = Ui.Group("Screen", stage.Fill().Actor).On(page).At(0, 0, Canvas.Reference.X, Canvas.Reference.Y);
        screen.Rect.LocalScale = new Vector3(0.5f);
        // The remainder gives the column and the whole division the row: place 3 is centred at
        // 0.75 of the width and 0.75 of the height, counted downwards.
        screen.Rect.AnchoredPosition = new(Canvas.Reference.X * (0.25f + place % 2 * 0.5f), -Canvas.Reference.Y * (0.25f + place / 2 * 0.5f));
        return stage;
    }
}
