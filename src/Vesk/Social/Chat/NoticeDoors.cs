/*
 * Sorts notices by type into those that open a screen, those that show a stadium and those that
 * lead nowhere, and picks an icon for each. ChatController.GetChatAction asks SceneOf first and
 * StadiumOf only if that gives null, so a type listed in both would open the screen. A null notice
 * leads nowhere.
 */
namespace Vesk.Social;

/// <summary>Where notices lead, and how they look.</summary>
static class NoticeDoors
{
    /// <summary>The screen that a notice leads to.</summary>
    public static string? SceneOf(ChatNotification2Value? notice) => notice?.NotificationType switch
    {
        NOTIFICATION_TYPE.NewUserPresentBox => SceneNames.PresentBox,
        NOTIFICATION_TYPE.NewFollower or NOTIFICATION_TYPE.FollowRequestAccepted => SceneNames.Followers,
        NOTIFICATION_TYPE.MissionComplete or NOTIFICATION_TYPE.DailyMissionComplete
            or NOTIFICATION_TYPE.TutorialMissionComplete or NOTIFICATION_TYPE.PositionMissionComplete => SceneNames.Mission,
        _ => null
    };

    /// <summary>The stadium that a notice shows on the map.</summary>
    public static Ulid? StadiumOf(ChatNotification2Value? notice) => notice?.NotificationType switch
    {
        NOTIFICATION_TYPE.CheckinBonusStadium or NOTIFICATION_TYPE.AppearSRankStadiumPlayer or NOTIFICATION_TYPE.EliteSupporterUsed
            or NOTIFICATION_TYPE.ChangeStadiumName or NOTIFICATION_TYPE.StadiumLevelDown or NOTIFICATION_TYPE.StadiumLevelUp => notice.StadiumKey,
        _ => null
    };

    /// <summary>
    /// Built on the same two methods that a press uses, so the arrow on a row or pop-up agrees with
    /// what the press does. StadiumLevelUp has no scene but can give a stadium; MaintenanceTime
    /// gives neither, so it's false.
    /// </summary>
    public static bool Leads(ChatNotification2Value? notice) => SceneOf(notice) != null || StadiumOf(notice) != null;

    /// <summary>
    /// Independent of Leads: PlayerDirectoryComplete has its own icon but leads nowhere. A null
    /// notice or a type not listed here gets the news icon, so a new type needs its own entry.
    /// </summary>
    public static string IconOf(ChatNotification2Value? notice) => notice?.NotificationType switch
    {
        NOTIFICATION_TYPE.NewUserPresentBox => Icons.Present,
        NOTIFICATION_TYPE.NewFollower or NOTIFICATION_TYPE.FollowRequestAccepted => Icons.People,
        NOTIFICATION_TYPE.CheckinBonusStadium => Icons.Boost,
        NOTIFICATION_TYPE.UserGetSRankFriend or NOTIFICATION_TYPE.AppearSRankStadiumPlayer => Icons.Star,
        NOTIFICATION_TYPE.EliteSupporterUsed => Icons.Scarf,
        NOTIFICATION_TYPE.NewStadiumPointRanking or NOTIFICATION_TYPE.RewardChangeStadiumName => Icons.Podium,
        NOTIFICATION_TYPE.ChangeStadiumName or NOTIFICATION_TYPE.StadiumLevelDown or NOTIFICATION_TYPE.StadiumLevelUp => Icons.Stadium,
        NOTIFICATION_TYPE.MissionComplete or NOTIFICATION_TYPE.DailyMissionComplete
            or NOTIFICATION_TYPE.TutorialMissionComplete or NOTIFICATION_TYPE.PositionMissionComplete => Icons.Mission,
        NOTIFICATION_TYPE.PlayerDirectoryComplete => Icons.Album,
        NOTIFICATION_TYPE.MaintenanceTime => Icons.Mower,
        _ => Icons.News
    };
}
