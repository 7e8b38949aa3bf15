namespace Vesk.Server;

/// <summary>
/// Which footballers come to a stadium, and when. This is worked out from stadium and time, so nothing is stored.
/// <para>
/// At each popup minute, one arrives and replaces the one who has been there longest, so there are always five on stage. A
/// flag brings one more for as long as it flies. <see cref="Stage"/> decides who it is.
/// </para>
/// </summary>
sealed class Programme
{
    /// <summary>The places on stage, each with a class of its own.</summary>
    public const int Slots = 5;

    /// <summary>How many past popups can still affect who is on stage now.</summary>
    public const int Remembered = 4 * Slots;

    readonly int[] popupMinutes;
    readonly int[] displayRates;

    public Programme(MasterData master, Growth growth)
    {
        popupMinutes = master.Config.StadiumPlayerPopupMinuteList!;
        displayRates = master.Config.EliteDisplayRateList!;
        Cast = new(master, growth);
    }

    /// <summary>How long before an arrival it is settled who comes. Anything users do later affects the next one.</summary>
    public static TimeSpan Settled { get; } = TimeSpan.FromSeconds(30);

    public Cast Cast { get; }

    /// <summary>The latest popup's number, counted across all hours.</summary>
    public long PopupAt(DateTime time) =>
        time.Ticks / TimeSpan.TicksPerHour * popupMinutes.Length + popupMinutes.Count(minute => minute <= time.Minute) - 1;

    public DateTime TimeOf(long popup) =>
        new DateTime(popup / popupMinutes.Length * TimeSpan.TicksPerHour, DateTimeKind.Utc).AddMinutes(popupMinutes[popup % popupMinutes.Length]);

    /// <summary>The next popup for which supporters can still be invited.</summary>
    public long NextOpenPopup(DateTime time) => PopupAt(time + Settled) + 1;

    /// <summary>How likely good players are with this many elite supporters, in percent of the usual.</summary>
    public int DisplayRateWith(int eliteSupporters) => displayRates[Math.Clamp(eliteSupporters, 0, displayRates.Length - 1)];

    /// <summary>Who is on stage and who comes next, in order of arrival.</summary>
    /// <param name="level">The calling user's level at a time.</param>
    /// <param name="ownSupporters">Elite supporters that the stadium always has.</param>
    public IReadOnlyList<Appearance> At(Stadium stadium, StadiumItems items, int ownSupporters, Func<DateTime, GrowthLevel> level, DateTime now)
    {
        var (last, stage) = (PopupAt(now), new Stage(this, stadium, items, ownSupporters, level));
        var appearances = new List<Appearance>(2 * Slots + 4);
        for (var popup = last - Slots + 1; popup <= last + Slots; popup++)
            appearances.Add(stage.Regular(popup));
        foreach (var flag in items.Flags.Where(flag => flag.FliesAt(now)))
            appearances.AddRange(new[] { last / Slots, last / Slots + 1 }.Select(block => stage.Guest(flag, block)).OfType<Appearance>());
        appearances.Sort((one, other) => one.Start.CompareTo(other.Start));
        return appearances;
    }
}
