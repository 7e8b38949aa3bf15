namespace Vesk.Server;

/// <summary>Whom a user does not want to read, and since when.</summary>
sealed class Mutes
{
    public Dictionary<Ulid, DateTime> Users { get; set; } = [];
}
