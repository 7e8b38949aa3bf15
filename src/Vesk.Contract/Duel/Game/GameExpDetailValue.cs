namespace Vesk.Contract;

/// <summary>The experience that one player on the user's side earned, and its parts.</summary>
public partial class GameExpDetailValue
{
    [Key("key")] public Ulid PlayerKey { get; set; }
    [Key("type")] public DUEL_PLAYER_TYPE PlayerType { get; set; }
    [Key("total")] public int Total { get; set; }
    [Key("user")] public int UserExp { get; set; }
    [Key("base")] public int BaseExp { get; set; }
    [Key("timing")] public int TimingExp { get; set; }
    [Key("skill")] public int SkillExp { get; set; }
    [Key("team")] public int TeamExp { get; set; }
}
