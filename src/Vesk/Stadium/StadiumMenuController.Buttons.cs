namespace Vesk.Stadium;

/// <content>What the bars show, and where their buttons lead.</content>
public sealed partial class StadiumMenuController
{
    string? seenName;

    bool IsHome => WorldManager.Instance?.UserDetail?.HomeStadium?.StadiumKey == Stadium.StadiumKey;

    /// <summary>Whoever has given the stadium another name: the user notices it when he sees it.</summary>
    void ShowName()
    {
        if (IsCovered || Stadium.Name == seenName) return;
        if (seenName != null) Bar.SweepName();
        seenName = Stadium.Name;
    }

    void ShowStadium()
    {
        Bar.Show(Stadium, IsHome);
        Pages[(int)PageNum.ClubHouse].Buttons[PageButton.Home].RoundFace().SetEnabled(!IsHome && Stadium.CanSetHomeStadium);
        Pages[(int)PageNum.Training].Buttons[PageButton.Positions].RoundFace().SetEnabled(Stadium.TrainingPositionRolesList.Count > 0);
    }

    void BindButtons()
    {
        Bar.CloseButton.OnReactionComplete = _ => Errand.Leave(OpenMap);
        Bar.MenuButton.OnReactionComplete = _ => Errand.Begin(async () =>
        {
            await Meet(SceneNames.MainMenu);
            Run(LoadUser);
        });
        Bar.InfoButton.OnReactionComplete = _ => Errand.Begin(LookAtStadium);
        Items.Placed = ShowPlaced;
        Bar.EliteButton.OnReactionComplete = _ => Errand.Begin(() => Own(Items.OpenElites(() => Elites)));
        Bar.BoosterButton.OnReactionComplete = _ => Errand.Begin(() => Own(IsHome ? Items.OpenBoosters() : Vesk.Dialogs.Instance!.Tell(GameText.GetText("Label_Booster_AtHome"), icon: Icons.Boost)));
        Bar.FlagButton.OnReactionComplete = _ => Errand.Begin(() => Own(Items.OpenFlags()));
        for (var i = 0; i < PageBar.Buttons.Length; i++)
        {
            var page = (PageNum)i;
            PageBar.Buttons[i].OnReactionComplete = _ => OnPageChange(page);
            Pages[i].Flicked = way => OnPageChange(PageNum + way);
        }
        Panel.LeftArrow.OnReactionComplete = _ => IconFrames.ArrowMoveRight();
        Panel.RightArrow.OnReactionComplete = _ => IconFrames.ArrowMoveLeft();
        Panel.DuelPlayButton.OnReactionComplete = _ => Challenge(Duel);
        Panel.SearchButton.OnReactionComplete = _ => Challenge(Look);
        Panel.RevengeButton.OnReactionComplete = _ => Challenge(Revenge);

        var (training, club) = (Pages[(int)PageNum.Training].Buttons, Pages[(int)PageNum.ClubHouse].Buttons);
        training[PageButton.Skills].OnReactionComplete = _ => Errand.Begin(TrainSkills);
        Lead(training[PageButton.Positions], SceneNames.PositionAcquire);
        club[PageButton.Ranking].OnReactionComplete = _ => Errand.Begin(() => Meet(SceneNames.ContributionRanking));
        club[PageButton.Shop].OnReactionComplete = _ => Errand.Begin(() => Own(Doors.Visit(SceneNames.Shop, BuyPlace.Stadium(Stadium.StadiumKey))));
        club[PageButton.Home].OnReactionComplete = _ => Errand.Begin(ChangeHome);
        club[PageButton.Info].OnReactionComplete = _ => Errand.Begin(LookAtStadium);
    }

    void Lead(SimplePressButtonPane button, string sceneName) => button.OnReactionComplete = _ => Errand.Begin(() => Own(Doors.Visit(sceneName)));

    async Task LookAtStadium()
    {
        await Meet(SceneNames.StadiumInformation);
        Programme.Ask();
        Run(LoadUser);
    }

    async Task TrainSkills()
    {
        if (Stadium.TrainingSpecialSkillsList.Count > 0) await Own(Doors.Visit(SceneNames.SpecialSkillAcquire));
        else await Own(Vesk.Dialogs.Instance!.Tell(GameText.GetText("Stadium_CantTrainingDialog", 2)));
    }

    async Task ChangeHome()
    {
        if (await Own(Dialogs.ChangeHome(Stadium))) Run(LoadUser);
    }
}
