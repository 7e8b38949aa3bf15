/*
 * Holds the game's limits, rates and level tables in one record. GetCpBoosterRate turns a number
 * of boosters into a multiplier from CpBoosterRateList, capped by CanUseMaxCpBooster. The class
 * has no pair in MasterDataTypeMap, so GetFromClass gives None for it.
 */
namespace Vesk.Contract;

/// <summary>The values by which the server tunes the whole game.</summary>
public partial class MD_ConfigDataValue : IMasterDataInterface
{
    [Key("version")] public long Version { get; set; }
    [Key("max_elite")] public int CanUseMaxEliteCount { get; set; }
    [Key("display_rate_list")] public int[]? EliteDisplayRateList { get; set; }
    [Key("player_popup_mins")] public int[]? StadiumPlayerPopupMinuteList { get; set; }
    [Key("max_cpboost")] public int CanUseMaxCpBooster { get; set; }
    [Key("cpboost_rate_list")] public double[]? CpBoosterRateList { get; set; }
    [Key("cpboost_max_cp")] public int CpBoosterMaxCp { get; set; }
    [Key("max_easycandy")] public int CanUseMaxEasyCandy { get; set; }
    [Key("easycandy_userlevel")] public int EasyCandyUseUserLevel { get; set; }
    [Key("easycandy_level_list")] public int[]? EasyCandyUserLevelList { get; set; }
    [Key("max_stadium_level")] public int MaxStadiumLevel { get; set; }
    [Key("keep_stadium_level_list")] public int[]? KeepStadiumLevelCheckinCountList { get; set; }
    [Key("stadium_checkin_distance")] public double StadiumCheckinDistance { get; set; }
    [Key("stadium_grade_list")] public StadiumGradeInfoValue[]? StadiumGradeList { get; set; }
    /// <summary>
    /// A list of its own for revenge tickets; GetCpBoosterRate doesn't read it.
    /// </summary>
    [Key("revenge_cpboost_rate_list")] public double[]? RevengeTicketCpBoosterRateList { get; set; }
    [Key("friend_bonds_max_level")] public int FriendBondsMaxLevel { get; set; }
    [Key("friend_bonds_level_list")] public FriendBondsLevelValue[]? FriendBondsLevelList { get; set; }
    [Key("friend_heart_to_point_list")] public FriendHeartToBondsPointValue[]? FriendHeartToPointList { get; set; }

    /// <summary>
    /// The combat power multiplier for a number of boosters. More boosters than are allowed
    /// or listed count as the last entry.
    /// </summary>
    public double GetCpBoosterRate(int boosterCount)
    {
        // A missing or empty list leaves the power unchanged. Past this line index 0 exists.
        if (CpBoosterRateList is not { Length: > 0 } rates) return 1.0;
        // The index is the number of boosters itself, so entry 0 is the rate for none. With 5
        // allowed and 4 rates listed, last is 3.
        var last = Math.Min(CanUseMaxCpBooster, rates.Length - 1);
        // Min caps the count, then Max lifts a negative count or limit to 0. With last at 3, a
        // count of 7 reads rates[3] and a count of -1 reads rates[0].
        return rates[Math.Max(0, Math.Min(boosterCount, last))];
    }
}
