namespace Vesk.Server;

/// <summary>A user's history with a stadium; the key names both.</summary>
sealed class Acquaintance
{
    /// <summary>Points that the user has ever collected there.</summary>
    public long Points { get; set; }

    public DateTime LastBonus { get; set; }

    /// <summary>Bonuses on the day of the last one.</summary>
    public int BonusesOfDay { get; set; }

    /// <summary>The last day on which passes were used, and how many.</summary>
    public DateTime PassDay { get; set; }

    public int Passes { get; set; }

    /// <summary>A pass was used since the last bonus, so nobody has to wait for the next.</summary>
    public bool IsTurnstileOpen { get; set; }

    public static string KeyOf(Ulid stadium, Ulid user) => $"{stadium}/{user}";
}
