/*
 * Lists the kinds of notification in numbered blocks, such as 20001 to 20003 for followers and
 * friends and 50001 to 50004 for missions.
 */
namespace Vesk.Contract;

/// <summary>
/// Values reach 99999, past the 32767 that a short can hold, so the base type must be int.
/// </summary>
public enum NOTIFICATION_TYPE : int
{
    None = 0,
    NewUserPresentBox = 10001,
    NewFollower = 20001,
    FollowRequestAccepted = 20002,
    UserGetSRankFriend = 20003,
    CheckinBonusStadium = 30001,
    AppearSRankStadiumPlayer = 30002,
    EliteSupporterUsed = 30003,
    NewStadiumPointRanking = 40001,
    RewardChangeStadiumName = 40002,
    ChangeStadiumName = 40003,
    StadiumLevelDown = 40004,
    StadiumLevelUp = 40005,
    MissionComplete = 50001,
    DailyMissionComplete = 50002,
    TutorialMissionComplete = 50003,
    PositionMissionComplete = 50004,
    PlayerDirectoryComplete = 51001,
    MaintenanceTime = 90001,
    NewInformation = 90002,
    FreeMessage = 99999,
}
