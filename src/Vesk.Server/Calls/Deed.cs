namespace Vesk.Server;

/// <summary>
/// What users do, as far as missions and awards count it. The names stand in the game data. Up to the line each time
/// counts; below it the highest number that was ever reached.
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

    // Reached, not counted.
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
