namespace Vesk;

/// <summary>The screens that features open in each other. Their scenes take their names from here. What a screen must be told is the <c>about</c> of <see cref="Doors.Visit"/>.</summary>
public static class SceneNames
{
    // The start and the map.
    public const string Title = "Title";
    public const string SnsLink = ZRConnectionManager.SignInScene;
    public const string Tutorial = ZRConnectionManager.TutorialScene;
    public const string Map = "Map";
    public const string MapUI = "MapUI";

    /// <summary>What is told before the first step on the map.</summary>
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

    /// <summary>About the colour with which it opens.</summary>
    public const string SpecialSkillAcquire = "SpecialSkillAcquire";

    public const string PositionAcquire = "PositionAcquire";

    // The user's things and people.
    public const string MyPage = "MyPage";
    public const string AwardSetting = "AwardSetting";
    public const string SupporterTeamChange = "SupporterTeamChange";
    public const string AvatarChange = "AvatarChange";

    /// <summary>About the colour with which it opens, for who has time to train; before a duel about nothing.</summary>
    public const string SpecialSkillSetting = "SpecialSkillSetting";

    public const string Option = "Option";
    public const string Mission = "Mission";
    public const string PresentBox = "PresentBox";
    public const string ItemBox = "ItemBox";

    /// <summary>About a <see cref="BuyPlace"/>; without one it is the global shop.</summary>
    public const string Shop = "Shop";

    public const string BattleLogs = "BattleLogs";
    public const string MyTeamEdit = "MyTeamEdit";
    public const string MyFriends = "MyFriends";

    /// <summary>About the key of a won footballer, or a <see cref="NewFriend"/>.</summary>
    public const string FriendDetail = "FriendDetail";

    /// <summary>Celebrates who has come with an invitation ticket, a <see cref="FriendPlayer"/>, and then opens his page.</summary>
    public const string Invitation = "Invitation";

    public const string PlayerDirectory = "PlayerDirectory";
    public const string Followers = "Followers";

    /// <summary>About the key of a user who follows or is followed.</summary>
    public const string FollowerDetail = "FollowerDetail";

    /// <summary>About the key of any user.</summary>
    public const string OtherUserPage = "OtherUserPage";

    public const string MuteList = "MuteList";
    public const string QRRead = "QRRead";
}
