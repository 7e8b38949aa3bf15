/*
 * Extends the footballer data of PlayerBase with the user behind it, their line-up, their emblem
 * and the time they appear. The challenger and the user have separate keys, so one must not be
 * passed for the other.
 */
namespace Vesk.Contract;

/// <summary>Another user who waits at a stadium for street battles.</summary>
public partial class ChallengerUserInfo : PlayerBase
{
    [Key("challenger_key")] public Ulid ChallengerKey { get; set; }
    [Key("user_key")] public Ulid UserKey { get; set; }
    [Key("name")] public string? Name { get; set; }
    [Key("players")] public DuelPlayer[]? Players { get; set; }
    /// <summary>
    /// The start is in ticks but the duration below is in seconds, so convert before adding them; a
    /// .NET second is 10,000,000 ticks.
    /// </summary>
    [Key("appear_start")] public long AppearStartTick { get; set; }
    [Key("appear_sec")] public int AppearSecond { get; set; }
    [Key("emblem_rank")] public EMBLEM_RANK EmblemRank { get; set; }
    [Key("emblem")] public LanguageStringValue? Emblem { get; set; }
}
