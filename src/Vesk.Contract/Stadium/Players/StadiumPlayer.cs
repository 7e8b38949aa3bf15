namespace Vesk.Contract;

/// <summary>A player's appearance at a stadium, ready for a duel.</summary>
public partial class StadiumPlayer : DuelPlayer
{
    [Key("ability")] public ABILITY_ID Ability { get; set; }
    [Key("appear_class")] public PLAYER_TRANSACTION_CLASS AppearClass { get; set; }
    [Key("appear_start")] public DateTime AppearStartDateTime { get; set; }
    [Key("appear_end")] public DateTime AppearEndDateTime { get; set; }

    /// <summary>In percent.</summary>
    [Key("display_rate")] public int DisplayRate { get; set; }

    [Key("elite_count")] public int EliteSupporterCount { get; set; }
}
