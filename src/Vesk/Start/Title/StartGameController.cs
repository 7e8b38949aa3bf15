using Vesk.Content.Scenery;

namespace Vesk.Start;

/// <summary>The way from the tap on the title to the map: connection, sign-in or tutorial, the server's tables, the user.</summary>
sealed class StartGameController : BaseSceneController
{
    protected override bool NeedsConnection => false;

    protected override void OnMenuStart() => Run(InitRoutine);

    async Task InitRoutine()
    {
        var connection = ZRConnectionManager.Instance!;
        // The map comes next, and there is time to prepare it now.
        SceneryMaterials.Prepare().Forget();
        using (CallOverlay.Open())
        {
            connection.StartSignalRConnection();
            // Signing in and the tutorial need the tables already.
            await Until(() => connection.IsInitialized || connection.IsSNSAuthWaiting || connection.IsVersionUpEvent || WorldManager.CheckTutorial);
            if (connection.IsVersionUpEvent)
            {
                // During maintenance, say that instead.
                if (!await Own(connection.FindMaintenance())) VuiUIManager.Instance?.OpenAppUpdateDialog();
                return;
            }
            await Own(MasterDataManager.Instance!.InitMasterData());
            await Until(() => connection.IsInitialized);
        }
        SystemSetting.SetHasFinishedTutorial(true);
        await Own(Task.WhenAll(ChallengerDeck.Arrange(connection), LoadUser(connection, WorldManager.Instance!)));
        VuiUIManager.Instance?.OpenFlickeringPrevention(VuiUIManager.CoverTime, true);
        WorldManager.Instance!.RequestLoadScene(SceneNames.Map);
    }

    static async Task LoadUser(ZRConnectionManager connection, WorldManager world)
    {
        var missions = connection.GetMissionProgressList(MISSION_TYPE.Tutorial);
        world.UserDetail = await connection.GetUserDetail();
        world.TutorialMissionProgress = await missions;
    }
}
