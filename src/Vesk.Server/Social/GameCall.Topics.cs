/*
 * Serves a user's topics and game results to followers, and adds topics for the calling user. Both
 * follower calls run CheckFollowing before they read anything; topics then come through For and
 * NewestTopics, results through Practised. Topics are stored newest first, so taking from the
 * front gives the latest.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    /// <summary>Adds something that happened to the calling user and may interest followers.</summary>
    /// <param name="id">The footballer's master id or the special skill's id.</param>
    public void AddTopic(TOPIC_TYPE type, long id) => Edit<Topics>().Add(new(type, id, Now));

    public async Task<FollowUserTopicResponse?> GetFollowUserTopic(Ulid followUserKey, int limit)
    {
        CheckFollowing(followUserKey);
        return new() { TopicList = [.. For(followUserKey).NewestTopics().Take(limit)] };
    }

    public async Task<FollowUserGameResultsResponse?> GetFollowUserGameResults(Ulid followUserKey, int offset, int limit)
    {
        CheckFollowing(followUserKey);
        var (begun, received) = Practised(followUserKey);
        return new()
        {
            TotalWin = begun.Won,
            TotalLose = begun.Lost,
            GameResultList = Describe(begun),
            PartnerTotalWin = received.Won,
            PartnerTotalLose = received.Lost,
            PartnerGameResultList = Describe(received),
        };

        // Offset and limit page the battles but leave the totals alone: offset 20 and limit 10
        // list the 21st to the 30th.
        FollowUserGameResultInfo[] Describe(BattleRecord record) =>
            [.. record.Battles.Skip(offset).Take(limit).Select(game => new FollowUserGameResultInfo { Win = game.Won, Lose = game.Lost, Time = game.Time })];
    }

    public async Task TestAddTopic(Ulid userKey, TOPIC_TYPE type, long id) => Anyone(userKey).AddTopic(type, id);

    /// <summary>
    /// A skill's rank is found by the topic id without its low 8 bits, so 0x305 looks up skill base
    /// 3. Other types and missing rows get ABILITY_ID.None.
    /// </summary>
    IEnumerable<FollowUserTopicInfo> NewestTopics() => Read<Topics>().Latest.Select(topic => new FollowUserTopicInfo
    {
        Type = topic.Type,
        Id = topic.Id,
        Rank = topic.Type switch
        {
            TOPIC_TYPE.FriendPlayer => Master.Players.Find(topic.Id)?.Ability,
            TOPIC_TYPE.SpecialSkill => Master.SkillBases.Find((int)(topic.Id >> 8))?.Ability,
            _ => null,
        } ?? ABILITY_ID.None,
        Time = topic.Time,
    });
}
