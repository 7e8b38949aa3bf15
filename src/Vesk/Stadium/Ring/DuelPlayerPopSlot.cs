namespace Vesk.Stadium;

/// <summary>One appearance of a footballer at the stadium that the user visits. Two are the same if their keys are.</summary>
public sealed class DuelPlayerPopSlot(StadiumPlayer player)
{
    /// <summary>The player as sent by the server.</summary>
    public StadiumPlayer Player => player;

    /// <summary>A new one for each visit of a footballer.</summary>
    public Ulid PlayerKey => player.PlayerKey;

    public DateTime StartDateTime => player.AppearStartDateTime;

    /// <summary>The first moment after the appearance.</summary>
    public DateTime EndDateTime => player.AppearEndDateTime;

    public ABILITY_ID PlayerClass => player.Ability;
    public int TotalPower => player.DuelParameter?.Cp ?? 0;

    /// <summary>Whether a flag has attracted him.</summary>
    public bool IsFlagGuest => player.AppearClass is PLAYER_TRANSACTION_CLASS.Nationality or PLAYER_TRANSACTION_CLASS.Position;

    /// <summary>His place in the count of all players: flag guests come last.</summary>
    public (int, Ulid) Turn => (player.AppearClass switch
    {
        PLAYER_TRANSACTION_CLASS.Zantor => 4,
        PLAYER_TRANSACTION_CLASS.Area => 5,
        var others => (int)others
    }, player.PlayerKey);

    public bool IsAt(DateTime time) => StartDateTime <= time && time < EndDateTime;
}
