namespace Vesk.Contract;

/// <summary>How many elite supporters a stadium takes, what they do, and when players appear.</summary>
public partial class StadiumValuesInfo
{
    [Key("max_elite")] public int CanUseMaxEliteCount { get; set; }

    /// <summary>Players' display rate in percent by the number of elite supporters in force.</summary>
    [Key("display_rate_list")] public int[]? EliteDisplayRateList { get; set; }

    /// <summary>The minutes past each hour at which players appear, ascending.</summary>
    [Key("player_popup_mins")] public int[]? StadiumPlayerPopupMinuteList { get; set; }
}
