namespace Vesk.Contract;

/// <summary>A footballer taking part in a duel.</summary>
public partial class DuelPlayer : PlayerBase
{
    [Key("type")] public DUEL_PLAYER_TYPE PlayerType { get; set; }
    [Key("key")] public Ulid PlayerKey { get; set; }
    [Key("duel_param")] public DuelParameter? DuelParameter { get; set; }
    [Key("level")] public int Level { get; set; }
}
