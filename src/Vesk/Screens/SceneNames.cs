namespace Vesk;

/// <summary>
/// The names of the screens that features open in each other; their scenes take their names from here. What a screen takes is
/// passed as <c>about</c> to <see cref="Doors.Visit"/>.
/// </summary>
public static class SceneNames
{
    // The start and the map.
    public const string Title = "Title";
    public const string SnsLink = ZRConnectionManager.SignInScene;
    public const string Tutorial = ZRConnectionManager.TutorialScene;
    public const string Map = "Map";
    public const string MapUI = "MapUI";

    /// <summary>What the user is told before the first step on the map.</summary>
    public const string Notices = "Notices";

    public const string NewAwards = "NewAwards";
    public const string MainMenu = "MainMenu";
    public const string WarpToStadium = "WarpToStadium";
    public const string CheckInStadiumList = "CheckInStadiumList";

    // The stadium and the duel.
    public const string StadiumMenu = "StadiumMenu";
    public const string StadiumInformation = "StadiumInformation";
    public const string ContributionRanking = "ContributionRanking";
    public const string ContributionPoint = "ContributionPoint";
    public const string ChallengerBattleMenu = "ChallengerBattleMenu";
    public const string DuelPreparing = "DuelPreparing";
    public const string Duel = "Duel";
    public const string DuelTutorial = "DuelTutorial";
    public const string DuelTraining = "DuelTraining";

    /// <summary>Takes the colour to open with.</summary>
    public const string SpecialSkillAcquire = "SpecialSkillAcquire";

    public const string PositionAcquire = "PositionAcquire";

    // The user's things and people.
    public const string MyPage = "MyPage";
    public const string AwardSetting = "AwardSetting";
    public const string SupporterTeamChange = "SupporterTeamChange";
    public const string AvatarChange = "AvatarChange";

    /// <summary>Takes the colour to open with, where the user has time to train; opened without one before a duel.</summary>
    public const string SpecialSkillSetting = "SpecialSkillSetting";

    public const string Option = "Option";
    public const string Mission = "Mission";
    public const string PresentBox = "PresentBox";
    public const string ItemBox = "ItemBox";

    /// <summary>Takes a <see cref="BuyPlace"/>; without one it is the global shop.</summary>
    public const string Shop = "Shop";

    public const string BattleLogs = "BattleLogs";
    public const string MyTeamEdit = "MyTeamEdit";
    public const string MyFriends = "MyFriends";

    /// <summary>Takes the key of a footballer the user has won, or a <see cref="NewFriend"/>.</summary>
    public const string FriendDetail = "FriendDetail";

    /// <summary>Takes a <see cref="FriendPlayer"/> who has come with an invitation ticket, celebrates him and then opens his page.</summary>
    public const string Invitation = "Invitation";

    public const string PlayerDirectory = "PlayerDirectory";
    public const string Followers = "Followers";

    /// <summary>Takes the key of a user who follows or is followed.</summary>
    public const string FollowerDetail = "FollowerDetail";

    /// <summary>Takes the key of any user.</summary>
    public const string OtherUserPage = "OtherUserPage";

    public const string MuteList = "MuteList";
    public const string QRRead = "QRRead";
}
