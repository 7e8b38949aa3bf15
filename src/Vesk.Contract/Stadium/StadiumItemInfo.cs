namespace Vesk.Contract;

/// <summary>What users have placed at a stadium.</summary>
public partial class StadiumItemInfo
{
    [Key("pos")] public POSITION_ID PositionFlagType { get; set; }
    [Key("pos_expire")] public DateTime PositionFlagExpire { get; set; }
    [Key("country")] public NATIONALITY_ID CountryFlagType { get; set; }
    [Key("country_expire")] public DateTime CountryFlagExpire { get; set; }

    /// <summary>The stadium's own elite supporters.</summary>
    [Key("base_elite")] public int StadiumBaseEliteCount { get; set; }

    /// <summary>Elite supporters that users have placed, on top of the stadium's own.</summary>
    [Key("elite_count")] public int EliteFlagCount { get; set; }

    /// <summary>In percent.</summary>
    [Key("display_rate")] public int DisplayRate { get; set; }

    [Key("chkin_bst_rank")] public ITEM_RANK_COLOR CheckInBoostRank { get; set; }
    [Key("chkin_bst_size")] public ITEM_SIZE_ID CheckinBoostSize { get; set; }

    /// <summary>In percent.</summary>
    [Key("chkin_bst_rate")] public int CheckinBoostRate { get; set; }

    [Key("chkin_bst_coin")] public int CheckinBoostCoin { get; set; }

    /// <summary>Check-ins left on the booster.</summary>
    [Key("chkin_bst_remain")] public int CheckInBoostRemain { get; set; }

    [Key("chkin_bst_presenter")] public CheckinBonusPresenterInfo? CheckinBoostPresenter { get; set; }

    /// <summary>Motivation candies that the stadium itself gives a training.</summary>
    [Key("base_motivation")] public int StadiumBaseMotivationCount { get; set; }

    /// <summary>The most that a training may use, the stadium's own included.</summary>
    [Key("max_motivation")] public int MaxMotivationCount { get; set; }
}
