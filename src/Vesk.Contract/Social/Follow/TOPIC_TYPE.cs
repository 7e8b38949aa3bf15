/*
 * Names the kinds of topic, which decide how FollowUserTopicInfo.Id is read.
 */
namespace Vesk.Contract;

public enum TOPIC_TYPE : short
{
    None = 0,
    FriendPlayer = 1,
    SpecialSkill = 2,
    BuyItem = 16,
}
