/*
 * Lets developers put users, friends and stadiums into a chosen state. Most methods go through
 * Test, which makes a hub call without an answer yield true, so that it can pass through Ask like
 * the calls that do have one. TestSetUserItem and TestCheckInStadium have real answers and call
 * Ask themselves. Two overloads only work out an id and hand it to the overload that sends it.
 */
using Vesk.Api.Rest;

namespace Vesk.Api;

/// <content>For developers: these set the state of any user or stadium. The server only answers them in developer mode.</content>
public sealed partial class ZRConnectionManager
{
    public Task TestEcho(string message, double delaySecond) => Test(hub => hub.TestEcho(message, delaySecond));

    public Task TestPostSampleNotification() => Test(hub => hub.TestPostSampleNotification());

    /// <summary>
    /// Uses Call because the method belongs to Other, not to the hub. It therefore wraps the task
    /// in WithoutAnswer itself and passes the null saveKey that Test would have passed.
    /// </summary>
    public Task TestUserResetSetup(Ulid userKey) => Call(() => WithoutAnswer(Other.TestUserResetSetup(userKey)), saveKey: null);

    public Task<int> TestSetUserItem(Ulid userKey, int itemId, int number) =>
        Ask(hub => hub.TestSetUserItem(userKey, itemId, number), saveKey: null);

    /// <summary>
    /// The third argument picks the overload: a POWER_TYPE lands here and is packed into the id,
    /// while a bool or nothing means that the second number is already a full id, such as 770.
    /// </summary>
    public Task TestSetUserSpecialSkill(Ulid userKey, int baseId, POWER_TYPE power, bool isLerned = true) =>
        TestSetUserSpecialSkill(userKey, SkillIdFromBaseId(baseId, power), isLerned);

    public Task TestSetUserSpecialSkill(Ulid userKey, int specialSkillId, bool isLerned = true) =>
        Test(hub => hub.TestSetUserSpecialSkill(userKey, specialSkillId, isLerned));

    public Task TestSetUserPosition(Ulid userKey, POSITION_ID position, bool isLearned) =>
        Test(hub => hub.TestSetUserPosition(userKey, position, isLearned));

    public Task TestSetUserLevel(Ulid userKey, int level) => Test(hub => hub.TestSetUserLevel(userKey, level));

    public Task TestSetPaidCoin(Ulid userKey, int coinNumber) => Test(hub => hub.TestSetPaidCoin(userKey, coinNumber));

    public Task TestSetFreeCoin(Ulid userKey, int coinNumber) => Test(hub => hub.TestSetFreeCoin(userKey, coinNumber));

    public Task TestAddTopic(Ulid userKey, TOPIC_TYPE type, int id) => Test(hub => hub.TestAddTopic(userKey, type, id));

    public Task TestResetNiceSend(Ulid userKey) => Test(hub => hub.TestResetNiceSend(userKey));

    public Task TestClearPresentBox(Ulid userKey) => Test(hub => hub.TestClearPresentBox(userKey));

    public Task TestAddPresentBox(Ulid userKey, PresentItemBase present, DateTime createTime, DateTime limitTime) =>
        Test(hub => hub.TestAddPresentBox(userKey, present, createTime, limitTime));

    public Task TestAddFriendPlayer(Ulid userKey, long friendId) => Test(hub => hub.TestAddFriendPlayer(userKey, friendId));

    /// <summary>
    /// Base40.MakeCodeNum2 turns the team and the two player numbers into the single id that the
    /// other overload sends.
    /// </summary>
    public Task TestAddFriendPlayer(Ulid userKey, string teamId, int basePlayerId, int playerId) =>
        TestAddFriendPlayer(userKey, Base40.MakeCodeNum2(teamId, basePlayerId, playerId));

    public Task TestSetFriendHeart(Ulid userKey, Ulid friendKey, int heart) =>
        Test(hub => hub.TestSetFriendHeart(userKey, friendKey, heart));

    public Task TestSetFriendBonds(Ulid userKey, Ulid friendKey, int bondsPoint) =>
        Test(hub => hub.TestSetFriendBonds(userKey, friendKey, bondsPoint));

    /// <summary>
    /// Takes the position as two numbers, where CheckInStadium takes a filled request object.
    /// </summary>
    public Task<StadiumCheckin?> TestCheckInStadium(Ulid stadiumKey, double lat, double lon) =>
        Ask(hub => hub.TestCheckInStadium(stadiumKey, lat, lon));

    public Task TestSetStadiumLevel(Ulid stadiumKey, int level) => Test(hub => hub.TestSetStadiumLevel(stadiumKey, level));

    public Task TestSetStadiumCheckinTotalCount(Ulid stadiumKey, int checkinCount) =>
        Test(hub => hub.TestSetStadiumCheckinTotalCount(stadiumKey, checkinCount));

    public Task TestSetStadiumCheckinWeeklyCount(Ulid stadiumKey, int checkinCount) =>
        Test(hub => hub.TestSetStadiumCheckinWeeklyCount(stadiumKey, checkinCount));

    public Task TestDisableStadiumItem(Ulid stadiumKey, ITEM_TYPE itemType) =>
        Test(hub => hub.TestDisableStadiumItem(stadiumKey, itemType));

    public Task TestAddStadiumPoint(Ulid userKey, Ulid stadiumKey, int point) =>
        Test(hub => hub.TestAddStadiumPoint(userKey, stadiumKey, point));

    public Task TestResetStadiumPoint(Ulid userKey, Ulid stadiumKey) => Test(hub => hub.TestResetStadiumPoint(userKey, stadiumKey));

    public Task TestAddRightToChangeStadiumName(Ulid userKey, Ulid stadiumKey) =>
        Test(hub => hub.TestAddRightToChangeStadiumName(userKey, stadiumKey));

    /// <summary>
    /// The hub call sits inside the lambda, so it starts when Ask runs the lambda, not before.
    /// Returning a plain Task hides the made-up true from callers.
    /// </summary>
    Task Test(Func<IHubMethod, Task> call) => Ask(hub => WithoutAnswer(call(hub)), saveKey: null);

    /// <summary>
    /// The await matters: without it, true would come back before the call had finished, and its
    /// exception would be lost. A failed call throws here and yields no value.
    /// </summary>
    static async Task<bool> WithoutAnswer(Task call)
    {
        await call;
        return true;
    }
}
