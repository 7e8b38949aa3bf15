namespace Vesk.Contract;

public partial class GameSessionStartRequest
{
    [Key("type")] public GAME_TYPE GameType { get; set; }

    /// <summary>A stadium player, a challenger or another user, depending on the type of game.</summary>
    [Key("opponent")] public Ulid OpponentKey { get; set; }

    [Key("stadium")] public Ulid StadiumKey { get; set; }
    [Key("user_deck")] public Ulid UserDeckKey { get; set; }
    [Key("follower_deck")] public Ulid FollowerDeckKey { get; set; }
    [Key("freeze")] public Ulid FreezeKey { get; set; }
}
