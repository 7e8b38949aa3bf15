namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<MissionProgressListResponse?> GetMissionProgressList(MISSION_TYPE type, int offset, int limit) => new();

    public async Task<GetMissionRewardResponse?> GetMissionReward(long missionId) => new();

    public async Task<GetAllMissionRewardResponse?> GetAllMissionReward(MISSION_TYPE type, bool dryRun) => new();

    private void CountForMissions(Deed deed, int number)
    {
    }
}
