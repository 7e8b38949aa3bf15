using Vesk.Api;
using Vesk.Contract;

namespace Vesk.Economy;

/// <summary>The missions of the user.</summary>
static class MissionSceneController
{
    /// <summary>As far as the user has come with all missions of a kind. Takes no input meanwhile.</summary>
    public static Task<MissionProgressListResponse?> GetMissionProgress(MISSION_TYPE type) => ZRConnectionManager.Instance!.GetMissionProgressList(type);
}
