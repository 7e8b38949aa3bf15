namespace Vesk.Contract;

/// <summary>Something that happened to a followed user.</summary>
public partial class FollowUserTopicInfo
{
    [Key("type")] public TOPIC_TYPE Type { get; set; }

    /// <summary>A player's master id or a special skill's id, depending on the type.</summary>
    [Key("id")] public long Id { get; set; }

    [Key("rank")] public ABILITY_ID Rank { get; set; }
    [Key("time")] public DateTime Time { get; set; }
}
