namespace Vesk.Map;

/// <content>What the user is told on the map, and the marks of his missions.</content>
sealed partial class MapUIController
{
    static readonly MISSION_TYPE[] missionTypes = [MISSION_TYPE.Tutorial, MISSION_TYPE.Daily, MISSION_TYPE.Achievements, MISSION_TYPE.Position];

    /// <summary>What has to be read before the user walks on. Ends when he has, and also if it can't be shown.</summary>
    public async Task ShowNotices()
    {
        // He may have gone to another screen while the streets were made.
        await Until(() => !IsCovered);
        await Tell(SceneNames.Notices);
        // Some bring coins.
        Run(Refresh);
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
