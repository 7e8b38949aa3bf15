namespace Vesk.Contract;

/// <summary>Another user's team with its members' strength.</summary>
public partial class DeckDetailValue : DeckBaseValue
{
    [Key("players")] public DeckPlayerDetailValue[]? Players { get; set; }
}
