/*
 * Connects the buttons of the bars and pages to what they do, and keeps the stadium's name and the
 * greyed-out buttons up to date. BindButtons sets the handlers; most of them hand a task to
 * Errand, which opens a scene or dialog and afterwards reloads what the visit may have changed.
 * Buttons that are of no use stay bound, so their handlers check the same conditions as
 * ShowStadium and answer with a dialog.
 */
namespace Vesk.Stadium;

/// <content>What the bars show, and where their buttons lead.</content>
public sealed partial class StadiumMenuController
{
    /// <summary>
    /// Null until a name has been visible once.
    /// </summary>
    string? seenName;

    /// <summary>Highlights a new stadium name as soon as the user can see it, whoever changed it.</summary>
    void ShowName()
    {
        // While the screen is covered, seenName stays as it is, so a change made meanwhile is
        // still noticed once the cover is gone.
        if (IsCovered || Stadium.Name == seenName) return;
        // The first name is only remembered; a sweep needs an earlier one to differ from.
        if (seenName != null) Bar.SweepName();
        seenName = Stadium.Name;
    }

    void ShowStadium()
    {
        Bar.Show(Stadium);
        ShowUse(PageNum.ClubHouse, PageButton.Home, !Stadium.IsHome && Stadium.CanSetHomeStadium);
        ShowUse(PageNum.Training, PageButton.Positions, Stadium.TrainingPositionRolesList.Count > 0);
    }

    /// <summary>Greys out a button that is of no use here. It can still be pressed, and says why.</summary>
    void ShowUse(PageNum page, PageButton button, bool isOfUse) =>
        Pages[(int)page].Buttons[button].RoundButtonFace().Kind = isOfUse ? RoundButtonKind.Light : RoundButtonKind.Disabled;

    void BindButtons()
    {
        Bar.CloseButton.OnReactionComplete = _ => Errand.Leave(OpenMap);
        Bar.MenuButton.OnReactionComplete = _ => Errand.Begin(async () =>
        {
            await Meet(SceneNames.MainMenu);
            // Not awaited, so the errand ends without waiting for the user's data.
            Run(LoadUser);
        });
        Bar.InfoButton.OnReactionComplete = _ => Errand.Begin(LookAtStadium);
        Items.Placed = ShowPlaced;
        // Elites is passed as a function, so the dialog can read the current value whenever it
        // calls it.
        Bar.EliteButton.OnReactionComplete = _ => Errand.Begin(() => Own(Items.OpenElites(() => Elites)));
        Bar.BoosterButton.OnReactionComplete = _ => Errand.Begin(() => Own(Items.OpenBoosters()));
        Bar.FlagButton.OnReactionComplete = _ => Errand.Begin(() => Own(Items.OpenFlags()));
        for (var i = 0; i < PageBar.Buttons.Length; i++)
        {
            // A copy for each round: the lambdas would otherwise share i, which equals the number
            // of buttons once the loop is over.
            var page = (PageNum)i;
            PageBar.Buttons[i].OnReactionComplete = _ => OnPageChange(page);
            // The property PageNum is read at the flick, so the way counts from the page open
            // then, not from the one bound here.
            Pages[i].Flicked = way => OnPageChange(PageNum + way);
        }
        // The arrows name the side they are on, the methods the way the ring moves: the left arrow
        // brings the left neighbour to the front by moving the ring right.
        Panel.LeftArrow.OnReactionComplete = _ => IconFrames.ArrowMoveRight();
        Panel.RightArrow.OnReactionComplete = _ => IconFrames.ArrowMoveLeft();
        // Challenge does nothing while no player is selected, so these three need no check of
        // their own.
        Panel.DuelPlayButton.OnReactionComplete = _ => Challenge(Duel);
        Panel.SearchButton.OnReactionComplete = _ => Challenge(Look);
        Panel.RevengeButton.OnReactionComplete = _ => Challenge(Revenge);

        var (training, club) = (Pages[(int)PageNum.Training].Buttons, Pages[(int)PageNum.ClubHouse].Buttons);
        training[PageButton.Skills].OnReactionComplete = _ => Errand.Begin(TrainSkills);
        training[PageButton.Positions].OnReactionComplete = _ => Errand.Begin(TrainPositions);
        club[PageButton.Ranking].OnReactionComplete = _ => Errand.Begin(() => Meet(SceneNames.ContributionRanking));
        club[PageButton.Shop].OnReactionComplete = _ => Errand.Begin(() => Own(Doors.Visit(SceneNames.Shop, BuyPlace.Stadium(Stadium.StadiumKey))));
        club[PageButton.Home].OnReactionComplete = _ => Errand.Begin(ChangeHome);
        club[PageButton.Trade].OnReactionComplete = _ => Errand.Begin(() => Say("Label_Stadium_TradeClosed", Icons.Swap));
        club[PageButton.Info].OnReactionComplete = _ => Errand.Begin(LookAtStadium);
    }

    Task Say(string textID, string icon) => Own(Vesk.Dialogs.Instance!.Tell(GameText.GetText(textID), icon: icon));

    async Task LookAtStadium()
    {
        // The requests below follow the visit, because only then can they include what was changed
        // during it.
        await Meet(SceneNames.StadiumInformation);
        // Boosters can be placed there, too.
        Run(() => LoadItems(disableCache: true));
        Programme.Ask();
        Run(LoadUser);
    }

    async Task TrainSkills()
    {
        if (Stadium.TrainingSpecialSkillsList.Count > 0) await Own(Doors.Visit(SceneNames.SpecialSkillAcquire));
        else await Own(Vesk.Dialogs.Instance!.Tell(GameText.GetText("Stadium_CantTrainingDialog", 2)));
    }

    /// <summary>
    /// Tests the same count that greys out the button in ShowStadium; keep the two in step.
    /// </summary>
    Task TrainPositions() => Stadium.TrainingPositionRolesList.Count > 0 ? Own(Doors.Visit(SceneNames.PositionAcquire)) : Say("Label_Training_NoPosition", Icons.Tactics);

    async Task ChangeHome()
    {
        // Being home already is checked first and decides the message, even if the stadium
        // couldn't be chosen either. Otherwise the user is reloaded only if the dialog returns
        // true.
        if (Stadium.IsHome || !Stadium.CanSetHomeStadium) await Say(Stadium.IsHome ? "Label_Stadium_IsHome" : "Label_Info_NotHome", Icons.Home);
        else if (await Own(Dialogs.ChangeHome(Stadium))) Run(LoadUser);
    }
}
