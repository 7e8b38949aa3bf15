namespace Vesk.Contract;

/// <summary>The present of one day of a login bonus, the day counted from 1.</summary>
public partial class LoginBonusItem : PresentItemBase
{
    [Key("day")] public short Day { get; set; }
}
