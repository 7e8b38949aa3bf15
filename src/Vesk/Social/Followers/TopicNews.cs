namespace Vesk.Social;

/// <summary>What somebody has won or learned lately: a sentence, and the name of the player or skill. Empty for other kinds of news.</summary>
readonly record struct TopicNews(string Sentence, string Subject, POWER_TYPE Power)
{
    public static TopicNews Of(FollowUserTopicInfo? topic) => topic?.Type switch
    {
        TOPIC_TYPE.FriendPlayer => new(Say("Follower_Topic_Player", topic), MasterDataManager.Instance?.GetPlayerMaster(topic.Id)?.Names.ToLString() ?? "", POWER_TYPE.None),
        TOPIC_TYPE.SpecialSkill => OfSkill(topic),
        _ => new("", "", POWER_TYPE.None)
    };

    static TopicNews OfSkill(FollowUserTopicInfo topic)
    {
        var tables = MasterDataManager.Instance;
        var skill = tables?.GetSpecialSkillMaster((int)topic.Id);
        var known = skill == null ? null : tables!.GetSpecialSkillBaseMaster(skill.SkillBaseId);
        return new(Say("Follower_Topic_Skill", topic), known?.Names.ToLString() ?? "", skill?.Power ?? POWER_TYPE.None);
    }

    static string Say(string text, FollowUserTopicInfo topic) => GameText.GetText(text, topic.Rank);
}
