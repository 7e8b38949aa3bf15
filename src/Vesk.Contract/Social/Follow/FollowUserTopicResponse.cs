/*
 * Returns the topics of followed users with the call's outcome.
 */
namespace Vesk.Contract;

public partial class FollowUserTopicResponse : APIResponse
{
    [Key("list")] public FollowUserTopicInfo[]? TopicList { get; set; }
}
