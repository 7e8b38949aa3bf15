namespace Vesk.Contract;

public partial class DeckValue : DeckBaseValue
{
    /// <summary>By slot; a slot without a player is null. An eleven's substitutes follow its eleven positions.</summary>
    [Key("players")] public DeckPlayerValue?[]? Players { get; set; }
}
