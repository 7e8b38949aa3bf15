namespace Vesk.Contract;

public partial class DeckPlayerValue
{
    [Key("type")] public DUEL_PLAYER_TYPE PlayerType { get; set; }

    /// <summary>The user's key or the player card's, by the type.</summary>
    [Key("key")] public Ulid PlayerKey { get; set; }
}
