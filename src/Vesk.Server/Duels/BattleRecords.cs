namespace Vesk.Server;

/// <summary>A user's street battles.</summary>
sealed class BattleRecords
{
    /// <summary>Those that the user began.</summary>
    public BattleRecord Begun { get; set; } = new();

    /// <summary>Those in which others challenged the user's team.</summary>
    public BattleRecord Received { get; set; } = new();
}
