/*
 * Prepares the states that a test needs without playing up to them: items, coins, levels,
 * presents, friends, check-in counts and stadium points. Most calls name the user or stadium to
 * change and return a bare Task, so the caller sees the effect only by reading the state again
 * through the other operations.
 */
namespace Vesk.Contract;

/// <content>Operations that set any user's or stadium's state, for developers only.</content>
public partial interface IHubMethod
{
    /// <summary>Sends the message back after a while, through <see cref="IHubReceiver.TestEcho"/>.</summary>
    Task TestEcho(string message, double delaySecond);

    Task TestPostSampleNotification();

    Task<int> TestSetUserItem(Ulid userKey, int itemId, int number);
    /// <summary>
    /// Sets the skill either way: with isLearned false, a skill already learned can be put back to
    /// unlearned. TestSetUserPosition takes the same flag for positions.
    /// </summary>
    Task TestSetUserSpecialSkill(Ulid userKey, int specialSkillId, bool isLearned);
    Task TestSetUserPosition(Ulid userKey, POSITION_ID position, bool isLearned);
    Task TestSetUserLevel(Ulid userKey, int level);
    Task TestSetPaidCoin(Ulid userKey, int coinNumber);
    Task TestSetFreeCoin(Ulid userKey, int coinNumber);
    Task TestAddTopic(Ulid userKey, TOPIC_TYPE type, long id);
    Task TestResetNiceSend(Ulid userKey);
    Task TestClearPresentBox(Ulid userKey);
    /// <summary>
    /// Both times come from the caller, so a present can be given a limit that is near or already
    /// past, without waiting for it.
    /// </summary>
    Task TestAddPresentBox(Ulid userKey, PresentItemBase present, DateTime createTime, DateTime limitTime);

    /// <summary>Returns the key of the new friend player.</summary>
    Task<Ulid> TestAddFriendPlayer(Ulid userKey, long masterId);

    Task TestSetFriendHeart(Ulid userKey, Ulid friendKey, int heart);
    Task TestSetFriendBonds(Ulid userKey, Ulid friendKey, int bondsPoint);

    /// <summary>
    /// Takes no user key, unlike the calls for items or points, so it concerns the user of the
    /// connection.
    /// </summary>
    Task<StadiumCheckin?> TestCheckInStadium(Ulid stadiumKey, double lat, double lon);
    Task TestSetStadiumLevel(Ulid stadiumKey, int level);
    Task TestSetStadiumCheckinTotalCount(Ulid stadiumKey, int checkinCount);
    Task TestSetStadiumCheckinWeeklyCount(Ulid stadiumKey, int checkinCount);
    Task TestDisableStadiumItem(Ulid stadiumKey, ITEM_TYPE itemType);
    Task TestAddStadiumPoint(Ulid userKey, Ulid stadiumKey, int point);
    Task TestResetStadiumPoint(Ulid userKey, Ulid stadiumKey);
    Task TestAddRightToChangeStadiumName(Ulid userKey, Ulid stadiumKey);
}
