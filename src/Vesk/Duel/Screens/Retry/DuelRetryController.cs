/*
 * Puts a yes-or-no question and answers it with a bool. Ask loads the items, shows the last result
 * and then loops: each pass offers a round, or energy when there is nothing to throw, and acts on
 * the Choice that comes back. Only a yes or a confirmed leave ends the loop. The passes share the
 * remaining time, so a detour gives none back.
 */
using Vesk.Cutscene;

namespace Vesk.Duel;

/// <summary>
/// Asks whether to play another round or the next match. A tap anywhere means yes, as does no answer for ten seconds. While items or
/// "really leave?" are open, both the clock and the film behind stand still.
/// </summary>
sealed class DuelRetryController : Component, IQuestion<bool>
{
    const float Patience = 10;

    enum Choice
    {
        GoOn,
        Items,
        Leave
    }

    /// <summary>
    /// Set once the first Ask has loaded the items: Setup runs one time, later questions only
    /// refresh the information.
    /// </summary>
    bool isSetUp;
    float left;

    public required TweenableUI Offer { get; init; }
    public required Meter Clock { get; init; }
    public required Label Count { get; init; }
    public required LostRound? Lost { get; init; }
    public required SimplePressButtonPane Screen { get; init; }
    public required SimplePressButtonPane LeaveButton { get; init; }
    public required SimplePressButtonPane ItemsButton { get; init; }
    public required DuelItemsPage Items { get; init; }

    /// <summary>Between matches; null between rounds.</summary>
    public DuelRoundResultController? Matches { get; init; }

    /// <returns>False if the user leaves.</returns>
    public async Task<bool> Ask()
    {
        if (!isSetUp) await Own(Items.DuelItems.Setup());
        else await Own(Items.DuelItems.GetDuelItemsInfo());
        isSetUp = true;
        if (WorldManager.DuelInformation is { MatchResults.Count: > 0 } duel) Lost?.Show(duel.MatchResults[^1]);
        // Set outside the loop, so somebody who comes back from the items with 4 seconds left goes
        // on from 4.
        left = Patience;
        Matches?.Show();
        while (true)
        {
            var choice = Items.DuelItems.DuelRetryNextButtleCheck() ? await OfferRound() : await OfferEnergy();
            if (choice == Choice.GoOn) return true;
            if (choice == Choice.Leave && await Own(Dialogs.Instance!.Ask(GameText.GetText("Label_Retry_LeaveQuestion"), GameText.GetText("Label_Retry_GiveUp"), GameText.GetText("Word_Return"), isDanger: true, sounds: AnswerSounds.All(UiSound.Press))))
                return false;
            // Needs both a yes from the items page and something to throw; otherwise the loop asks
            // again.
            if (choice == Choice.Items && await Own(Items.Ask()) && Items.DuelItems.DuelRetryNextButtleCheck()) return true;
        }
    }

    /// <summary>Nothing is left to throw.</summary>
    async Task<Choice> OfferEnergy()
    {
        DemoManager.Instance?.Pause(DemoManager.MainDemoChannel);
        return await Own(Dialogs.Instance!.Ask(GameText.GetText("DuelEnergyBallNoInventoryMessage"), GameText.GetText("Label_Duel_BuyEnergy"), GameText.GetText("Word_LeaveBattle")))
            ? Choice.Items
            : Choice.Leave;
    }

    async Task<Choice> OfferRound()
    {
        // Null until the first press. Because of ??= a later press, even during the closing fade,
        // cannot replace it.
        Choice? choice = null;
        Screen.OnReactionComplete = _ => choice ??= Choice.GoOn;
        LeaveButton.OnReactionComplete = _ => choice ??= Choice.Leave;
        ItemsButton.OnReactionComplete = _ => choice ??= Choice.Items;
        Show();
        DemoManager.Instance?.Resume(DemoManager.MainDemoChannel);
        Offer.Open();
        // Waits for the opening to end, so the fade costs the user no time.
        await Own(Offer.Ended);
        while (choice == null && left > 0)
        {
            await NextFrame();
            left -= Time.Delta;
            Show();
        }
        if (choice is Choice.Items or Choice.Leave) DemoManager.Instance?.Pause(DemoManager.MainDemoChannel);
        Offer.Close();
        await Own(Offer.Ended);
        return choice ?? Choice.GoOn;
    }

    void Show()
    {
        Clock.SetNow(Math.Clamp(left / Patience, 0, 1));
        // Rounds up: 0.3 seconds left still reads 1. Max catches a long frame, where -1.4 would
        // read -1.
        Count.Text = Math.Max(0, (int)MathF.Ceiling(left)).Show();
    }
}
