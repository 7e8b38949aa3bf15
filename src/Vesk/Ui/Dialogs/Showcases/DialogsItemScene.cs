/*
 * Lists item dialogs as samples for DialogsScene, all of them showing the same Candy.
 */
namespace Vesk;

/// <summary>What can be said about an item.</summary>
public sealed class DialogsItemScene : DialogsScene
{
    public override string Name => "DialogsItem";

    /// <summary>
    /// The empty onDelete in the last sample isn't null, so the discard button shows. bgCloseEnable
    /// brings out the close button.
    /// </summary>
    protected override IEnumerable<Action<Dialogs>> Samples =>
    [
        dialogs => dialogs.OpenOneButtonImageMessageDialog(Candy, GameText.GetText("Item_BuyMessasge"), Ok),
        dialogs => dialogs.OpenTwoButtonImageMessageDialog(Candy, null, GameText.GetText("MovingCandy_LostTime"), No, Yes),
        dialogs => dialogs.OpenItemOneButtonMessageDialog(Candy, Ok, bgCloseEnable: true),
        dialogs => dialogs.OpenItemTwoButtonMessageDialog(Candy, GameText.GetText("MovingCandy_LostTime"), () => { }, Back, Yes, bgCloseEnable: true)
    ];
}
