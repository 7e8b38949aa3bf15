namespace Vesk.Contract;

/// <summary>The energy cards and items spent on a round or a training.</summary>
public partial class GameUseItems
{
    [Key("energy")] public int UseEnergy { get; set; }
    [Key("items")] public ItemNumberValue[]? UseItems { get; set; }
}
