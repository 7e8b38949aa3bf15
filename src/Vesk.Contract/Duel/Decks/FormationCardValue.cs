namespace Vesk.Contract;

/// <summary>A card that makes a formation available, and how many of it the user holds.</summary>
public partial class FormationCardValue
{
    [Key("formation")] public int FormationId { get; set; }
    [Key("item")] public int ItemId { get; set; }
    [Key("count")] public int Count { get; set; }
}
