namespace Vesk.Map;

/// <content>What the user is told on the map, and the badge of the missions.</content>
sealed partial class MapUIController
{
    static readonly MISSION_TYPE[] missionTypes = [MISSION_TYPE.Tutorial, MISSION_TYPE.Daily, MISSION_TYPE.Achievements, MISSION_TYPE.Position];

    /// <summary>Shows what has to be read before the user walks on. Completes once that is done, or if it can't be shown.</summary>
    public async Task ShowNotices()
    {
        // The user may have gone to another screen while the streets were built.
        await Until(() => IsFree);
        await RemindOfTraffic();
        await Tell(SceneNames.Notices);
        // Some bring coins.
        Run(Refresh);
    }

    /// <summary>Reminds the user to look where they are going: with a dialog the first time each day, otherwise with a passing note.</summary>
    async Task RemindOfTraffic()
    {
        if (Doors.SkipsNotices) return;
        var text = GameText.GetText("Label_Map_HeadsUp");
        if (WorldManager.LocalOneDayProgressCheck("Map.HeadsUp.OneDay")) await Own(Dialogs.Instance!.Tell(text, icon: Icons.Eye));
        else Ui.Toast(text, Icons.Eye).On(MainCanvas).Pin(Corner.Top, 0, -640);
    }

    async Task Tell(string sceneName)
    {
        if (Doors.SkipsNotices) return;
        try
        {
            await Own(KilnSceneManager.Instance.LoadSceneWithSpindle(sceneName));
        }
        catch (Exception e) when (!IsDestroyed)
        {
            Log.Warn($"{sceneName} could not be shown: {e}");
        }
        await Until(() => !KilnSceneManager.Instance.IsOpen(sceneName));
    }

    /// <summary>Counts the rewards that wait to be taken.</summary>
    async Task UpdateMissions()
    {
        var ready = 0;
        foreach (var type in missionTypes)
        {
            var missions = await Own(ZRConnectionManager.Instance!.GetMissionProgressList(type, isLock: false));
            if (type == MISSION_TYPE.Tutorial) WorldManager.Instance!.TutorialMissionProgress = missions;
            ready += missions?.MissionList?.Count(mission => mission.Status == MISSION_STATUS.Accomplish) ?? 0;
        }
        MissionButton.SetBadge(ready);
    }
}
