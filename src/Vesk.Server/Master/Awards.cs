using System.Text.Json;

namespace Vesk.Server;

sealed class Awards(GameData data)
{
    /// <summary>Awards handed out by missions: doing what they ask for is not enough.</summary>
    readonly HashSet<int> fromMissions = [.. FromMissions(data)];

    public MasterTable<int, Award> All { get; } = new(() => data.ReadRows<Award[]>("rules/awards.json"), award => award.AwardId);

    /// <summary>The awards that a user has won by reaching this total.</summary>
    public IEnumerable<Award> WonBy(Deed deed, int total) =>
        All.Rows.Where(award => award.Deed == deed && award.Count <= total && !fromMissions.Contains(award.AwardId));

    static IEnumerable<int> FromMissions(GameData data)
    {
        using var missions = JsonDocument.Parse(data.Text("rules/missions.json"));
        return
        [
            .. missions.RootElement.EnumerateArray()
                .SelectMany(mission => mission.GetProperty("Rewards").EnumerateArray())
                .Where(reward => reward.GetProperty("Type").GetInt32() == (int)REWARD_TYPE.Emblem)
                .Select(reward => reward.GetProperty("Id").GetInt32()),
        ];
    }
}
