namespace Vesk;

/// <summary>
/// All that is known of the duel that is prepared, played or just over.
/// <see cref="WorldManager.BeginDuel"/> makes a new one for each, also when the user only looks at an opponent.
/// </summary>
public sealed partial class DuelInformation(DuelMode mode)
{
    public DuelMode Mode => mode;
    public DuelTeamData MyTeamData { get; } = new();
    public DuelTeamData EnemyTeamData { get; } = new();

    /// <summary>Set by whoever opens "ChallengerBattleMenu".</summary>
    public TeamOpponent? Opponent { get; init; }

    /// <summary>Where it is played, and so how the field looks. A duel without a stadium draws an area.</summary>
    public ASSOCIATION_AREA DuelArea { get; set; }

    public DayNightType DuelDayNight { get; set; } = DayNightType.Day;

    /// <summary>The preparation only shows who would meet; there is no game on the server.</summary>
    public bool IsSearchDuelTarget { get; init; }

    /// <summary>Revenge games against this opponent.</summary>
    public int RevengeUseCount { get; set; }

    /// <summary>Null unless a special skill is trained.</summary>
    public SkillTraining? Training { get; set; }

    /// <summary>The experience at which the second and the third level begin, for the tutorial's rewards.</summary>
    public (int Second, int Third) FirstLevels { get; set; } = (6, 66);

    /// <summary>The server's names for what is played; empty where it isn't asked.</summary>
    public Ulid GameKey { get; set; }

    public Ulid MatchKey { get; set; }
    public Ulid RoundKey { get; set; }

    /// <summary>The duel goes on without the server.</summary>
    public bool DoNotConnect { get; set; }
}
