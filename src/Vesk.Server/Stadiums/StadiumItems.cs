namespace Vesk.Server;

/// <summary>The items that users have put on a stadium.</summary>
sealed class StadiumItems
{
    public Flag? CountryFlag { get; set; }

    public Flag? PositionFlag { get; set; }

    /// <summary>Elite supporters by the popup for which they came.</summary>
    public Dictionary<long, int> EliteSupporters { get; set; } = [];

    public Booster? CheckInBooster { get; set; }

    /// <param name="Value">The country or the position.</param>
    internal sealed record Flag(int Value, DateTime Since, DateTime Until);

    /// <param name="CheckInsLeft">Check-ins that it still serves.</param>
    internal sealed record Booster(int Item, int CheckInsLeft, Ulid Giver);
}
