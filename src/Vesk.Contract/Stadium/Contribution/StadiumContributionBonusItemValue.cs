namespace Vesk.Contract;

public partial class StadiumContributionBonusItemValue : ItemNumberValue
{
    /// <summary>The points of the week at which the item is earned.</summary>
    [Key("point")] public int StadiumPoint { get; set; }
}
