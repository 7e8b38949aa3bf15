namespace Vesk.Contract;

/// <summary>Who set the check-in booster of a stadium.</summary>
public partial class CheckinBonusPresenterInfo : UserBase
{
    [Key("stadium_pt")] public long StadiumPoint { get; set; }
}
