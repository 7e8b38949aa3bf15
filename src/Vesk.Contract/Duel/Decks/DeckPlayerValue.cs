namespace Vesk.Contract;

public partial class DeckPlayerValue
{
    [Key("type")] public DUEL_PLAYER_TYPE PlayerType { get; set; }

    /// <summary>The key of the user or player card, depending on the type.</summary>
    [Key("key")] public Ulid PlayerKey { get; set; }
}
