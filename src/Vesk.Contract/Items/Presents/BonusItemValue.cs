namespace Vesk.Contract;

/// <summary>A present that came with the answer to another call.</summary>
public partial class BonusItemValue : PresentItemBase
{
    [Key("present")] public int Present { get; set; }
    [Key("is_new_friend")] public bool IsNewFriend { get; set; }
}
