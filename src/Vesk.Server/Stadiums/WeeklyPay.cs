namespace Vesk.Server;

/// <summary>What a user received for one week at the home stadium, whichever that was; the key names user and week.</summary>
sealed class WeeklyPay
{
    /// <summary>Presents have been given for up to this many points.</summary>
    public int Points { get; set; }

    /// <summary>Whether the prize for the ranking has been given, and the result shown.</summary>
    public bool HasPrize { get; set; }

    public static string KeyOf(Ulid user, long week) => $"{user}/{week}";
}
