namespace Vesk.Contract;

/// <summary>Everything about one stadium that a visitor sees.</summary>
public partial class StadiumDetail : StadiumBase
{
    [Key("can_home")] public bool CanSetHomeStadium { get; set; }
    [Key("tr_sp_skills")] public POWER_TYPE[]? TrainingSpecialSkills { get; set; }
    [Key("tr_pos_roles")] public POSITION_ROLE_ID[]? TrainingPositionRoles { get; set; }
    [Key("item_info")] public StadiumItemInfo? ItemInfo { get; set; }
    [Key("players")] public StadiumPlayer[]? StadiumPlayerList { get; set; }

    /// <summary>Users to meet on the training page.</summary>
    [Key("nice_users")] public StadiumUserSimpleInfo[]? NiceUserList { get; set; }

    /// <summary>Users to meet in the club house.</summary>
    [Key("sp_users")] public StadiumUserSimpleInfo[]? StadiumPointUserList { get; set; }

    [Key("owner")] public UserSimpleInfo? Owner { get; set; }
    [Key("contributor")] public UserSimpleInfo? TopContributor { get; set; }
    [Key("values")] public StadiumValuesInfo? StadiumValues { get; set; }
    [Key("update_tick")] public long UpdateTick { get; set; }
}
