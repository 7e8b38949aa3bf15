/*
 * Groups the server checks into categories and fixes the order of their steps. Play maps a
 * category to its method, and that method awaits one step after another, because later steps rely
 * on what earlier ones left on the server or in shared fields such as _stadiumPlayerKey.
 * Judge.Begin names the step under test, Judge.Does expects a call to succeed and Judge.Refuses
 * expects it to be rejected. Battle wraps the duel steps with the search for an opponent.
 */
namespace Vesk.DevTools;

/// <content>Which steps belong together, and in which order.</content>
public sealed partial class APITest
{
    const int CountryFlag = 100752, CheckinBooster = 60001, Candies = 10024;
    /// <summary>
    /// The missions from FirstMission up to, but not including, FollowMission are claimed by the
    /// tutorial: 100000000 to 100000010, eleven in all. The other two are claimed after a follow
    /// request has been allowed.
    /// </summary>
    const long FirstMission = 100000000, FollowMission = 100000011, CandyMission = 100000012;

    public enum Category
    {
        TutorialMission,
        FriendBattle,
        SendFollowRequest,
        AllowUnapprovedFollowRequest,
        Misc,
        PracticeBattle,

        /// <summary>What screens ask for when they open.</summary>
        Lists,

        /// <summary>Calls straight to the hub, without the game's own retries.</summary>
        Hub,

        /// <summary>The connection itself, and answers that are kept as files.</summary>
        Connection
    }

    /// <summary>
    /// Misc has no line of its own and reaches TestMisc through the default, as would a new
    /// category that isn't listed here.
    /// </summary>
    Task Play(Category category) => category switch
    {
        Category.TutorialMission => TestTutorialMission(),
        Category.FriendBattle => TestFriendBattle(),
        Category.SendFollowRequest => TestSendFollowRequest(),
        Category.AllowUnapprovedFollowRequest => TestAllowUnapprovedFollowRequest(),
        Category.PracticeBattle => TestPracticeBattle(),
        Category.Lists => TestLists(),
        Category.Hub => new DuelAPITest(Judge).Run(),
        Category.Connection => new ConnectionTest(this).Run(),
        _ => TestMisc()
    };

    /// <summary>Does what the first missions ask for, and takes their rewards.</summary>
    async Task TestTutorialMission()
    {
        // The steps up to the loop come first because the rewards are claimed only for missions
        // already fulfilled. Removing one can make a reward further down fail.
        await GetUserDetailSelfTest();
        await CheckLoginBonusSuccess();
        Judge.Begin("GetMyPage");
        await Judge.Does(Server.GetMyPage());
        await Judge.Does(Server.GetMyFriendMenu());
        await CheckInStadium();
        await SpecialSkillTraining(await GetSpecialSkillTrainingList());
        await Battle(FriendBattleWin);
        await Battle(FriendBattleLose);
        await UseItemOnStadium(CheckinBooster, ITEM_TYPE.CheckinBooster, isHomeOnly: true);
        await UseItemOnStadium(LocalItemUtility.ELITE_SUPPORTER, ITEM_TYPE.EliteSupporter);
        await UseItemOnStadium(CountryFlag, ITEM_TYPE.CountryFlag);
        await UpdateChallengerDeck();
        for (var mission = FirstMission; mission < FollowMission; mission++) await GetMissionReward(mission);
        // Reads the progress again from the server, so the claims are confirmed by its own list
        // and not just by the answers to them.
        Judge.Holds((await GetMissionProgressList()).Where(mission => mission.MissionId < FollowMission).All(mission => mission.Status == MISSION_STATUS.Complete));
    }

    /// <summary>
    /// Claims the same reward twice: the first call must succeed and the second must be refused,
    /// which shows that a reward is paid only once.
    /// </summary>
    async Task GetMissionReward(long mission)
    {
        Judge.Begin($"GetMissionReward {mission}");
        await Judge.Does(Server.GetMissionReward(mission));
        await Judge.Refuses(Server.GetMissionReward(mission));
    }

    async Task TestFriendBattle()
    {
        await GetUserDetailSelfTest();
        await UseLimitBreakItem();
        await CheckInStadium();
        await GetStadiumCheckinInfo();
        await SetSpecialSkill();
        await PositionTraining();
        await ChangeUserPosition();
        await GetChallengerDeckList();
        await UpdateChallengerDeck();
        await Battle(FriendBattleWin);
        // Both steps are refused before a session exists, so they can share one opponent.
        await Battle(FriendBattleFailure2, FriendBattleFailure3);
        // The order matters: the lost duel has to come first, because the second step expects a
        // refusal for meeting the same player again.
        await Battle(FriendBattleLose, FriendBattleFailure1);
        await Battle(FriendBattleLoseFailure);
        await HeartToFriendshipPoint();
    }

    /// <summary>Plays against somebody new who is at the stadium now. Fails if nobody is left; time brings the next.</summary>
    async Task Battle(params Func<Task>[] steps)
    {
        // The history refills the list of opponents to ignore, so it has to be fetched before the
        // stadium's details. The steps passed in then share one _stadiumPlayerKey.
        await GameSessionHistory(GAME_TYPE.Friend);
        await GetStadiumDetailData();
        Judge.Holds(_stadiumPlayerKey != nobody);
        foreach (var step in steps) await step();
    }

    async Task TestSendFollowRequest()
    {
        await GetUserDetailSelfTest();
        await GetUserDetailTest();
        await SendFollowRequest();
    }

    async Task TestAllowUnapprovedFollowRequest()
    {
        await GetUserDetailSelfTest();
        await GetUserDetailTest();
        // Each reward follows the act it belongs to: allowing the request comes before the follow
        // mission, using the candies before the candy mission.
        await AllowUnapprovedFollowRequest();
        await GetMissionReward(FollowMission);
        await UseItemOnMap(Candies);
        await GetMissionReward(CandyMission);
        await AddFriendPlayers(21);
        await LookAtFollower();
        await RemoveFollow();
    }

    async Task TestMisc()
    {
        await GetUserDetailSelfTest();
        await GetUserDetailTest();
        await GetStadiumSimpleInfo();
        Judge.Begin("GetMapMenuInformation");
        await Judge.Does(Server.GetMapMenuInformation());
        await BuyGlobalShopItem();
        await BuyIntoFullBag();
        await GetStadiumShopItemList();
        await UseItemOnMap(LocalItemUtility.EXP_BOOST);
        await UseItemOnMyMenu(LocalItemUtility.ZONE_CANDY);
        await UseItemOnStadium(LocalItemUtility.ELITE_SUPPORTER, ITEM_TYPE.EliteSupporter);
        await GetTileStadiumsListWaiting();
        await SetMute();
        await DropItem();
        await GameSessionHistory(GAME_TYPE.Friend);
        await GameSessionHistory(GAME_TYPE.Practice);
        await PresentBox();
        await DropFriends();
        await CheckUserName();
        await ChangeUserName();
        await ChangeSupportTeam();
        await ChangeHomeStadium();
        await UpdateViewTimes();
        Judge.Begin("FreezeUserItemEffect");
        await Judge.Does(Server.FreezeUserItemEffect());
    }

    /// <summary>
    /// Practice sessions are requested with Other.Key, _deckKey and _otherDeckKey, so the
    /// friendship and the lists of decks come before the battles. The history is read last, when
    /// there are sessions to report.
    /// </summary>
    async Task TestPracticeBattle()
    {
        await GetUserDetailSelfTest();
        await GetUserDetailTest();
        await Befriend();
        await GetFollowList();
        await GetChallengerDeckList();
        await PracticeBattleWin();
        await PracticeBattleLose();
        await PracticeBattleFailure();
        await PracticeBattleLoseFailure();
        await GameSessionHistory(GAME_TYPE.Practice);
    }
}
