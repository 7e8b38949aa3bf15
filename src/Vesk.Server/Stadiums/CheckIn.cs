namespace Vesk.Server;

/// <summary>The stadium where a user is checked in, one at a time, and earlier ones.</summary>
sealed class CheckIn
{
    public const int Remembered = 15;

    public Ulid Key { get; set; }

    /// <summary>Empty once the user has left.</summary>
    public Ulid Stadium { get; set; }

    /// <summary>Whether the last check-in brought anything.</summary>
    public bool HasBonus { get; set; }

    /// <summary>Latest first, each stadium once.</summary>
    public List<Visited> History { get; set; } = [];

    internal sealed record Visited(Ulid Stadium, DateTime Until);
}
