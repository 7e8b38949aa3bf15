/*
 * Supplies the purchase dialogs as samples to its base scene, each as an action that opens one
 * dialog on the Dialogs it is given.
 */
namespace Vesk;

/// <summary>Everything that is sold.</summary>
public sealed class DialogsPurchaseScene : DialogsScene
{
    public override string Name => "DialogsPurchase";

    /// <summary>
    /// The list is built anew at each read, but its texts are looked up only when an action runs,
    /// so reading it opens nothing.
    /// </summary>
    protected override IEnumerable<Action<Dialogs>> Samples =>
    [
        dialogs => dialogs.OpenShopMessageDialog(
            500, Candy, GameText.GetText("Word_CollectCount"), new(GameText.GetText("Word_Buy")), bgCloseEnable: true),
        dialogs => dialogs.OpenDirectDuelItemBuyMessageDialog(
            100, Candy, GameText.GetText("Word_CollectCount"), Back, new(GameText.GetText("Word_Buy")), bgCloseEnable: true),
        dialogs => dialogs.OpenDirectEnergyBallBuyMessageDialog(
            10, GameText.GetText("DuelEnergyBallNoInventoryMessage"), Back, new(GameText.GetText("Word_Buy"))),
        dialogs => dialogs.OpenFriendExtensionMessageDialog(
            "Spinde", GameText.GetText("FriendLimitMessage"), Back, new(GameText.GetText("Word_Buy")))
    ];
}
