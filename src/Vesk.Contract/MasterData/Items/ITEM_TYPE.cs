/*
 * Classifies items by number: the top hex digit is the group and the rest the kind within it, so
 * 0x3004 is kind 4 of the group at 0x3000. The members with a leading underscore mark where a
 * group starts.
 */
namespace Vesk.Contract;

public enum ITEM_TYPE : short
{
    /// <summary>
    /// Equal to None, so the two can't be told apart in a comparison or a switch.
    /// </summary>
    _INVISIBLE_BASE = 0x0000,
    None = 0x0000,
    FreeCoin = 0x0001,
    PaidCoin = 0x0002,
    Heart = 0x0003,

    _BATTLE_BASE = 0x1000,
    NormalBall = 0x1001,
    HighEngy = 0x1002,
    ChallengePass = 0x1003,
    MiracleSpike = 0x1004,
    TimeWatch = 0x1005,

    _TRAINING_BASE = 0x2000,
    SkillNote = 0x2001,
    PositionNote = 0x2002,
    LimitBreakPass = 0x2003,

    _BOOST_BASE = 0x3000,
    EXP = 0x3001,
    MotivationCandy = 0x3002,
    ZoneCandy = 0x3003,
    CpBooster = 0x3004,
    EasyTiming = 0x3005,
    MovingCandy = 0x3006,

    _STADIUM_BASE = 0x4000,
    CountryFlag = 0x4001,
    PositionFlag = 0x4002,
    PackTicket = 0x4003,
    EliteSupporter = 0x4004,
    Pennant = 0x4005,
    CheckinBooster = 0x4006,
    CheckinPass = 0x4007,

    _UPGRADE_BASE = 0x5000,
    StadiumTicket = 0x5001,
    BagExtension = 0x5002,
    MyfriendExtension = 0x5003,
    MyteamExtension = 0x5004,
    NameTicket = 0x5005,

    /// <summary>
    /// The underlying short ends at 0x7FFF, so only 0x7000 is left for another group.
    /// </summary>
    _GAME_BASE = 0x6000,
    FormationCard = 0x6001,
    GSBTicket = 0x6002,
    RevengeTicket = 0x6003,
    InvitationTicket = 0x6004,
}
