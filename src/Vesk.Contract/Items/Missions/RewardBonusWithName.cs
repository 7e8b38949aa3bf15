namespace Vesk.Contract;

/// <summary>A reward as it was granted.</summary>
public partial class RewardBonusWithName : RewardValueWithName
{
    [Key("present")] public int Present { get; set; }
}
