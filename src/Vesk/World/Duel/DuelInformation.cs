namespace Vesk;

/// <summary>
/// All that is known about the duel being prepared, played or just over. <see cref="WorldManager.BeginDuel"/> makes a new one for
/// each, even if the user only looks at an opponent.
/// </summary>
public sealed partial class DuelInformation(DuelMode mode)
{
    public DuelMode Mode => mode;
    public DuelTeamData MyTeamData { get; } = new();
    public DuelTeamData EnemyTeamData { get; } = new();

    /// <summary>Set by whoever opens "ChallengerBattleMenu".</summary>
    public TeamOpponent? Opponent { get; init; }

    /// <summary>The area it is played in, which decides how the field looks. A duel without a stadium gets a random one.</summary>
    public ASSOCIATION_AREA DuelArea { get; set; }

    public DayNightType DuelDayNight { get; set; } = DayNightType.Day;

    /// <summary>Whether the preparation only shows who would meet, without a game on the server.</summary>
    public bool IsSearchDuelTarget { get; init; }

    /// <summary>Revenge games against this opponent.</summary>
    public int RevengeUseCount { get; set; }

    /// <summary>Null unless a special skill is trained.</summary>
    public SkillTraining? Training { get; set; }

    /// <summary>The experience at which the second and the third level begin, for the tutorial's rewards.</summary>
    public (int Second, int Third) FirstLevels { get; set; } = (6, 66);

    /// <summary>The server's keys for what is played; empty where it isn't involved.</summary>
    public Ulid GameKey { get; set; }

    public Ulid MatchKey { get; set; }
    public Ulid RoundKey { get; set; }

    /// <summary>Whether the duel goes on without the server.</summary>
    public bool DoNotConnect { get; set; }
}
