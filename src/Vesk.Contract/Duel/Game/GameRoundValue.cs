/*
 * Pairs the two sides' shots of one round; either may be null.
 */
namespace Vesk.Contract;

public partial class GameRoundValue
{
    [Key("user_shoot")] public GameShootValue? UserShoot { get; set; }
    [Key("oppo_shoot")] public GameShootValue? OpponentShoot { get; set; }
}
