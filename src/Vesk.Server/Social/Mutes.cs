namespace Vesk.Server;

/// <summary>Whom a user does not want to read, and since when.</summary>
internal sealed class Mutes
{
    public Dictionary<Ulid, DateTime> Users { get; set; } = [];
}
