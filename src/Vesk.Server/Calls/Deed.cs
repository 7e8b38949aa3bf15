namespace Vesk.Server;

/// <summary>
/// What missions and awards count. The game data refer to these names. Deeds add up, except for those marked below, which
/// keep the highest number ever reached.
/// </summary>
enum Deed
{
    None,
    Tutorial,
    LoginBonus,
    OpenMyPage,
    OpenFriendMenu,
    SaveStreetTeam,
    Walked,

    CheckIn,
    CheckInMorning,
    CheckInNight,
    HomeCheckIn,
    StadiumVisited,
    AreaAsia,
    AreaEurope,
    AreaSouthAmerica,
    AreaNorthAmerica,
    AreaAfrica,
    RankingFirst,

    DuelPlayed,
    DuelWon,
    DuelWonHighEnergy,
    DuelCpBooster,
    GiantKilling,
    PerfectThrow,
    SkillTraining,
    DailyDone,

    UseCheckinBooster,
    UseEliteSupporter,
    UseCountryFlag,
    UseMovingCandy,

    LikeSent,
    AcceptFollow,
    LoginDays,

    /// <summary>The number is the POSITION_ID; the total has a bit for each position.</summary>
    FriendPosition,

    // Highest values, not sums.
    UserLevel,
    BondLevel,
    StadiumLevel,
    SkillLearned,
    Positions,
    Followers,
    FriendPlayers,
    FriendRankS,
    FriendRankSSS,
}
