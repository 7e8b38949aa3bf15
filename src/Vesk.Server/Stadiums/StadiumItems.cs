namespace Vesk.Server;

/// <summary>The items that users have placed at a stadium.</summary>
sealed class StadiumItems
{
    /// <summary>One for a country, one for a position, and any that expired recently.</summary>
    public List<Flag> Flags { get; set; } = [];

    /// <summary>Elite supporters by the popup for which they came.</summary>
    public Dictionary<long, int> EliteSupporters { get; set; } = [];

    public Booster? CheckInBooster { get; set; }

    public Flag? FlagAt(PLAYER_TRANSACTION_CLASS reason, DateTime now) => Flags.Find(flag => flag.Reason == reason && flag.FliesAt(now));

    /// <param name="Reason">Nationality or Position.</param>
    /// <param name="Value">The country or the position.</param>
    internal sealed record Flag(PLAYER_TRANSACTION_CLASS Reason, int Value, DateTime Since, DateTime Until)
    {
        public bool FliesAt(DateTime now) => Since <= now && now < Until;
    }

    /// <param name="CheckInsLeft">Check-ins that it still applies to.</param>
    internal sealed record Booster(int Item, int CheckInsLeft, Ulid Giver);
}
