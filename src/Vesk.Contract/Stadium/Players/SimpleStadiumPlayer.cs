/*
 * Carries an appearance as a start tick and a length in seconds, from which the start and end
 * times are computed on each read.
 */
namespace Vesk.Contract;

/// <summary>A player's appearance at a stadium, as much as the map needs.</summary>
public partial class SimpleStadiumPlayer
{
    [Key("master_id")] public long MasterId { get; set; }
    [Key("ability")] public ABILITY_ID Ability { get; set; }
    [Key("appear_class")] public PLAYER_TRANSACTION_CLASS AppearClass { get; set; }
    /// <summary>
    /// Counted in DateTime ticks of 100 nanoseconds and read as UTC; a value outside DateTime's
    /// range makes both computed times throw.
    /// </summary>
    [Key("appear_start")] public long AppearStartTick { get; set; }
    [Key("appear_sec")] public int AppearSecond { get; set; }

    /// <summary>In percent.</summary>
    [Key("display_rate")] public int DisplayRate { get; set; }

    [Key("elite_count")] public int EliteSupporterCount { get; set; }

    public DateTime AppearStartDateTime => new(AppearStartTick, DateTimeKind.Utc);
    /// <summary>
    /// An AppearSecond of 1800 puts the end 30 minutes after the start.
    /// </summary>
    public DateTime AppearEndDateTime => AppearStartDateTime.AddSeconds(AppearSecond);
}
