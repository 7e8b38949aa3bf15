namespace Vesk.Server;

/// <summary>A footballer's visit to a stadium.</summary>
/// <param name="Key">Identifies this visit; the same footballer returns under a different key.</param>
/// <param name="EliteSupporters">How many were there when the footballer came.</param>
sealed record Appearance(
    Ulid Key,
    MD_PlayerMaster Player,
    PLAYER_TRANSACTION_CLASS Class,
    DateTime Start,
    DateTime End,
    int EliteSupporters,
    int DisplayRate);
