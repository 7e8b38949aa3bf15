namespace Vesk;

/// <content>How the duel went.</content>
public sealed partial class DuelInformation
{
    public MatchCounter Match { get; } = new();
    public RoundCounter Round { get; } = new();

    /// <summary>The last round of each match.</summary>
    public List<JudgedRound> MatchResults { get; } = [];

    public GAME_RESULT_STATUS MatchResult { get; set; }

    /// <summary>Whether no further match is played.</summary>
    public bool GameFinished { get; set; }

    /// <summary>Whether the user left a duel of several matches before its end.</summary>
    public bool GameGiveup { get; set; }

    /// <summary>The server's verdict on the whole duel, and all that the user earned by it.</summary>
    public GameResultValue? GameResultValue { get; set; }

    /// <summary>Whether the user has won the whole duel, or its only match. Giving up loses it, whatever was won before.</summary>
    public bool IsWon => !GameGiveup && (GameResultValue?.GameResult ?? MatchResult) == GAME_RESULT_STATUS.Win;

    /// <summary>The pages of the album that a new player changed.</summary>
    public UserPlayerDirectoryDetailValue[] UserPlayerDirectoryDetailValue { get; set; } = [];

    public DuelPlayerData CurrentMyPlayer => MyTeamData.Members[Match.NowIndex];
    public DuelPlayerData CurrentEnemyPlayer => EnemyTeamData.Members[Match.NowIndex];
}
