namespace Vesk.Contract;

/// <summary>A campaign that gives a present for each day of login.</summary>
public partial class LoginBonusInfo
{
    [Key("title")] public LanguageStringValue? Title { get; set; }
    [Key("login_txt")] public LanguageStringValue? LoginText { get; set; }
    [Key("comp_txt")] public LanguageStringValue? CompleteText { get; set; }
    [Key("resource")] public LoginBonusResourceValue? Resource { get; set; }

    /// <summary>The user's current day, counted from 1.</summary>
    [Key("day")] public short BonusDay { get; set; }

    [Key("present_list")] public LoginBonusItem[]? PresentItemList { get; set; }
    [Key("get_item")] public BonusItemValue? GetItem { get; set; }
}
