/*
 * Gives developers a button that opens a dialog of test actions on the visited stadium and the
 * user. The dialog doesn't run the actions itself: a press answers with a function, and
 * OpenDebugDialog runs it, reloads what the page shows and asks again, until the answer is null.
 * The helpers at the end repeat requests one at a time, for purchases, teammates and stadium
 * items.
 */
namespace Vesk.Stadium;

/// <content>For developers: sets at once what takes users days. The server refuses it to everybody else.</content>
public sealed partial class StadiumDetailsController
{
    const int LargeBag = 1040003, SmallBag = 1040001, Blackboard = 1040020, PlentyOfCoins = 9999999, FewFriends = 21;

    static readonly ITEM_TYPE[] placed = [ITEM_TYPE.CountryFlag, ITEM_TYPE.PositionFlag, ITEM_TYPE.EliteSupporter, ITEM_TYPE.CheckinBooster];

    void OfferDebugDialog()
    {
        // Without the developer setting the button isn't even built, so the page offers no way to
        // the dialog.
        if (!SystemSetting.IsDeveloper) return;
        var button = Ui.HudButton(Icons.Mower, "Test").On(StadiumInfoUI.StadiumImage.Actor.Parent!).Pin(Corner.TopLeft, 54, -116);
        button.OnReactionComplete = _ => Errand.Begin(OpenDebugDialog);
    }

    async Task OpenDebugDialog()
    {
        while (await Own(Stage.Ask(null, (Action<Func<Task>?> answer) => DebugDialog(answer))) is { } change)
        {
            await Own(change());
            // Compares with the level last shown, so a level set by hand plays its effect just as
            // one found by a regular look.
            await ShowChange();
            await LoadNamingRight();
            ShowVisits(await Own(Server.GetStadiumCheckinInfo(Stadium.StadiumKey)));
            await LoadContribution();
        }
        await Own(Stage.Close());
    }

    static Dialog DebugDialog(Action<Func<Task>?> answer)
    {
        var (user, stadium) = (Server.GetUserKey(), Stadium.StadiumKey);
        // Without config data the highest level is 1, and the clamp below turns whatever is
        // entered into 1. With a highest level of 10, an entry of 15 becomes 10 and 0 becomes 1.
        var highest = MasterDataManager.Instance!.GetConfigDataValue()?.MaxStadiumLevel ?? 1;
        var dialog = Ui.Dialog(Icons.Mower, "Test", "", DialogParts.Stack(16,
            Number("Level", level => Server.TestSetStadiumLevel(stadium, Math.Clamp(level, 1, highest))),
            Number("Check-ins this week", count => Server.TestSetStadiumCheckinWeeklyCount(stadium, count)),
            Number("Check-ins in all", count => Server.TestSetStadiumCheckinTotalCount(stadium, count)),
            Pair(("Get naming right", () => Server.TestAddRightToChangeStadiumName(user, stadium)), ("Use it up", () => Server.ChangeStadiumNameByReward(stadium, Stadium.Name))),
            Pair(("Clear items", () => ForEach(placed, item => Server.TestDisableStadiumItem(stadium, item))), ("Add teammates", AddFriends)),
            Pair(("Largest bag", BagCapacityMax), ("All teams", TeamCapacityMax))));
        dialog.AddClose();
        return dialog;

        Actor Number(string name, Func<int, Task> set)
        {
            var field = Ui.TextField(name, 9, isNumeric: true);
            // The field is read when the answer is run, not when the dialog is built. Text that is
            // no whole number changes nothing, but the page is still reloaded and the dialog shown
            // again.
            var button = DialogStage.Button(ButtonKind.Secondary, "Set", () => answer(() => int.TryParse(field.Text, out var number) ? set(number) : Task.CompletedTask));
            return Row(field, button);
        }

        Actor Pair((string Name, Func<Task> Do) left, (string Name, Func<Task> Do) right) => Row(
            DialogStage.Button(ButtonKind.Secondary, left.Name, () => answer(left.Do)), DialogStage.Button(ButtonKind.Secondary, right.Name, () => answer(right.Do)));

        static Actor Row(params ReadOnlySpan<Component> parts)
        {
            var row = Actor.WithRect("Row", rect => rect.SizeDelta = new(DialogParts.Width, 124));
            Ui.SpreadOut(row, parts.ToArray(), 20);
            return row;
        }
    }

    static Task AddFriends() => ForEach(MasterDataManager.Instance!.PlayerMasterList.Take(FewFriends), player => Server.TestAddFriendPlayer(Server.GetUserKey(), player.MasterId));

    static async Task BagCapacityMax()
    {
        await BuyAll(LargeBag);
        await BuyAll(SmallBag);
    }

    static Task TeamCapacityMax() => BuyAll(Blackboard);

    /// <summary>Buys until the shop sells no more.</summary>
    static async Task BuyAll(int offer)
    {
        // Coins are set anew before each purchase, so that a lack of them isn't what ends the
        // loop. An answer that is missing or not Ok ends it.
        do await Server.TestSetPaidCoin(Server.GetUserKey(), PlentyOfCoins);
        while (await Server.BuyGlobalShopItem(offer, 1, COIN_TYPE.Paid) is { Ok: true });
    }

    static async Task ForEach<T>(IEnumerable<T> things, Func<T, Task> change)
    {
        // Waits for one change before it starts the next, so the requests go out in order and an
        // exception skips the rest.
        foreach (var thing in things) await change(thing);
    }
}
