namespace Vesk.Server;

/// <summary>Whom a user has muted, and since when.</summary>
sealed class Mutes
{
    public Dictionary<Ulid, DateTime> Users { get; set; } = [];
}
