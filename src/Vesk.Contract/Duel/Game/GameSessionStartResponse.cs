/*
 * Opens a game: its key, which match and round starts repeat, the footballers of both sides and
 * the user's boost.
 */
namespace Vesk.Contract;

public partial class GameSessionStartResponse : APIResponse
{
    [Key("game_key")] public Ulid GameKey { get; set; }
    [Key("user_players")] public DuelPlayer[]? UserPlayers { get; set; }
    [Key("oppo_players")] public DuelPlayer[]? OpponentPlayers { get; set; }
    [Key("boost")] public GameUserBoostValue? UserBoost { get; set; }
}
