namespace Vesk.Server;

/// <summary>What a user was given for one week at the home stadium, whichever stadium that was; the key names both.</summary>
sealed class WeeklyPay
{
    /// <summary>The presents for up to so many points.</summary>
    public int Points { get; set; }

    /// <summary>The prize for the place in the ranking, whose result was then also shown.</summary>
    public bool HasPrize { get; set; }

    public static string KeyOf(Ulid user, long week) => $"{user}/{week}";
}
