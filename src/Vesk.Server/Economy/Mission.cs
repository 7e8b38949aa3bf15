namespace Vesk.Server;

/// <param name="Positions">For <see cref="Deed.FriendPosition"/>: the positions that count, each once.</param>
sealed record Mission(
    long MissionId,
    MISSION_TYPE Type,
    LanguageStringValue Title,
    MissionResourceValue Resource,
    RewardValueWithName[] Rewards,
    int MaxProgress,
    string Event,
    POSITION_ID[]? Positions)
{
    public Deed Deed { get; } = Enum.Parse<Deed>(Event);
}
