namespace Vesk;

/// <summary>One appearance of a player at a stadium.</summary>
/// <param name="EndTime">The first moment after it.</param>
public sealed record LocalSimpleStadiumPlayer(SimpleStadiumPlayer Player, DateTime StartTime, DateTime EndTime)
{
    public bool IsNow => StartTime <= Time.UtcNow && Time.UtcNow < EndTime;

    /// <summary>He came of his own accord, not because of a flag.</summary>
    public bool IsNormal => Player.AppearClass is >= PLAYER_TRANSACTION_CLASS.Near and <= PLAYER_TRANSACTION_CLASS.Zantor;
}
