namespace Vesk.Economy;

/// <summary>Asks for the battles once and opens with them. One thing at a time: a stadium, somebody's page, or the way out.</summary>
sealed class BattleLogController : MenuController
{
    public required BattleLog Log { get; init; }
    public required DialogStage Stage { get; init; }

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        Log.StadiumChosen = stadium => Errand.Begin(() => Own(Stage.OpenStadiumDetailDialog(stadium.StadiumKey)));
        Log.UserChosen = user => Errand.Begin(() => Own(Doors.Visit(SceneNames.OtherUserPage, user.Key)));
        Errand.Begin(Setup);
    }

    async Task Setup()
    {
        if (await this.Accept(ZRConnectionManager.Instance!.GetChallengerGameBattleRecords()) is not { } records)
        {
            RemoveScene();
            return;
        }
        Log.Show(records);
        Menu.Window.Open();
    }
}
