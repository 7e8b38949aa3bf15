/*
 * Builds the dialogs that ask before hearts, a ticket or a limit break are spent, and those that
 * show the result. The dialog methods report only through the answer callback and change neither
 * the card nor the user's stock, so the caller has to act on the answer. In the questions the
 * return button answers 0 or false; the result dialogs have one button, which answers true.
 * LevelUp also runs an animation on its dialog, drawing each step with the Show extension for
 * gauges.
 */
namespace Vesk.Team;

/// <summary>What a teammate can be given, and what came of it.</summary>
static class FriendDetailDialogs
{
    /// <summary>How many hearts he shall get; 0 for none.</summary>
    public static Dialog Hearts(int held, Action<int> answer)
    {
        var (count, stepper) = DialogParts.Count(1, held);
        var (left, after) = DialogParts.Compare(HeartIcon, GameText.GetText("Label_Common_Have"), held);
        stepper.Changed = given => after.ShowAfter(held - given);
        // Gives the remainder for the stepper's first value, before any press: 10 held and a value
        // of 1 show 9.
        after.ShowAfter(held - stepper.Value);
        return Ui.Dialog(Icons.Heart, GameText.GetText("Label_Friend_HeartsTitle"), GameText.GetText("Label_Friend_HeartsText"), DialogParts.Stack(20, count, left),
            Back(() => answer(0)), DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Friend_LevelUp"), () => answer(stepper.Value)));
    }

    /// <summary>The gauge fills from level to level.</summary>
    public static Dialog LevelUp(LevelStatusValue before, LevelStatusValue after, Action<bool> answer)
    {
        var strip = Actor.WithRect("LevelUp", rect => rect.SizeDelta = new(DialogParts.Width, 190));
        var heart = Ui.Heart(before.Level, 168).On(strip).Pin(Corner.Left, 10);
        // The caption is the whole gain across levels, so 130 points before and 250 after give
        // +120, while the bar shows only points within one level.
        var gauge = Ui.Gauge(0, 1, "+" + (after.Point - before.Point).Show()).On(strip).Pin(Corner.Right, -10, 0, 590, 80);
        var dialog = Ui.Dialog(Icons.Heart, GameText.GetText("Label_Friend_Friendship"), "", strip, Close(answer));
        dialog.Run(async () =>
        {
            gauge.Show(before, before.Point);
            // The filling waits for the open panel, or its beginning would be missed.
            await dialog.Until(dialog.Panel.IsOpen);
            if (after.Level > before.Level)
            {
                // The bar first runs to the end of the old level, and the last Fill goes on in the
                // new one. Levels in between are not played: from 2 to 5 the heart jumps straight
                // to 5.
                await Fill(before, before.NextPoint);
                UiSound.Play("Battle_LvUp");
                heart.Set(after.Level);
                await dialog.Own(heart.Transform.PunchScale(new(0.3f), 0.5).Over);
            }
            await Fill(after, after.Point);
        });
        return dialog;

        Task Fill(LevelStatusValue level, int end)
        {
            // Starts at the level's base or at the points held before, whichever is higher. With
            // 130 points before in a level from 100 to 200, and 250 after in one from 200, the bar
            // runs from 130 to 200 and then from 200 to 250. Within a single level it goes on from
            // 130, not from the base.
            var begin = Math.Max(level.BasePoint, before.Point);
            return dialog.Own(Tweens.Play(dialog, 0.6, share => gauge.Show(level, begin + (end - begin) * share)).Over);
        }
    }

    public static Dialog Ticket(MD_PlayerMaster player, int hearts, Action<bool> answer)
    {
        var (left, after) = DialogParts.Compare(HeartIcon, GameText.GetText("Label_Common_Have"), hearts);
        // Expects enough hearts for the ticket, as FriendDetail does before it enables its ticket
        // button: 50 held at a price of 30 leave 20.
        after.ShowAfter(hearts - player.InvitationHeart);
        return Ui.ItemDialog(LoadAssetUtility.LoadItemIcon(player.InvitationTicketId), "", NameOf(player.InvitationTicketId), GameText.GetText("Label_Friend_TicketQuestion"), left,
            Back(() => answer(false)), DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Yes"), () => answer(true)));
    }

    public static Dialog TicketReceived(int ticket, Action<bool> answer) =>
        Ui.ItemDialog(LoadAssetUtility.LoadItemIcon(ticket), "×1", NameOf(ticket), MasterDataManager.Instance!.GetItemMaster(ticket)?.Descriptions.ToLString() ?? "", null, Close(answer));

    public static Dialog BreakLimit(FriendPlayerDetail card, int held, Action<bool> answer)
    {
        var needed = Ui.NeededItem();
        needed.ChangeIcon(card.LimitBreakItemId);
        needed.ChangeItemCnt(held);
        needed.ChangeNecessary(card.LimitBreakItemCount);
        var accept = DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Friend_LimitButton"), () => answer(true));
        // Has to follow the calls that set the held and the needed count, because IsEnough is read
        // just once here.
        accept.SetEnable(needed.IsEnough);
        return Ui.Dialog(Icons.Boost, GameText.GetText("Label_Friend_LimitTitle"), GameText.GetText("Label_Friend_LimitText"), DialogParts.Stack(20, Limits(card), needed.Actor),
            Back(() => answer(false)), accept);
    }

    /// <param name="card">As it was before.</param>
    public static Dialog LimitBroken(FriendPlayerDetail card, Action<bool> answer) =>
        Ui.Dialog(Icons.Check, GameText.GetText("Label_Friend_LimitDone"), "", Limits(card), Close(answer));

    static Picture HeartIcon => Draw.Icon(Icons.Heart, 60, Palette.Flare500, Palette.Flare500);

    /// <summary>
    /// Takes the old and the next limit from the same card. This is why LimitBroken needs the card
    /// from before the break: a renewed one would no longer hold the step just made.
    /// </summary>
    static Actor Limits(FriendPlayerDetail card)
    {
        var (strip, after) = DialogParts.Compare(HeartIcon, GameText.GetText("Label_Friend_Friendship"), card.BondsLevelLimit);
        after.ShowAfter(card.BondsLevelNextLimit);
        return strip;
    }

    static string NameOf(int item) => MasterDataManager.Instance!.GetItemMaster(item)?.Names.ToLString() ?? "";

    static SimplePressButton Back(Action action) => DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), action);

    static SimplePressButton Close(Action<bool> answer) => DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Close"), () => answer(true));

    /// <summary>The points within a level; at the last one there is no next.</summary>
    public static void Show(this Gauge gauge, LevelStatusValue level, float point)
    {
        // With a base of 100, a next level at 200 and 150 points, the gauge gets 50 of 100.
        // Without a higher next level there is no range to divide by, so it is shown full with the
        // points above the base.
        if (level.NextPoint > level.BasePoint) gauge.Set(point - level.BasePoint, level.NextPoint - level.BasePoint);
        else gauge.SetFull(point - level.BasePoint);
    }
}
