/*
 * Adds the check-in's key, mode, stadium and bonus to the call's outcome.
 */
namespace Vesk.Contract;

/// <summary>The answer to a check-in, with the bonus it earned.</summary>
public partial class StadiumCheckin : APIResponse
{
    /// <summary>
    /// StadiumLeaveRequest has a CheckinKey too, which ties the leaving to its check-in.
    /// </summary>
    [Key("checkin_key")] public Ulid CheckinKey { get; set; }
    [Key("mode")] public STADIUM_CHECKIN_MODE CheckinMode { get; set; }
    [Key("detail")] public StadiumDetail? StadiumDetail { get; set; }
    /// <summary>
    /// The flag is separate from CheckinBonusItems, which may be null.
    /// </summary>
    [Key("has_bonus")] public bool HasBonus { get; set; }
    [Key("bonus_cnt")] public int CheckinBonusCount { get; set; }
    [Key("bonus_max")] public int CheckinBonusMax { get; set; }
    [Key("bonus_items")] public BonusItemValue[]? CheckinBonusItems { get; set; }
    [Key("next_bonus_time")] public DateTime NextBonusTime { get; set; }
}
