using System.Globalization;

namespace Vesk.Server;

/// <summary>Hours, days and weeks by the player's clock, since the server runs on the same computer. Weeks begin on Monday.</summary>
sealed class Calendar(TimeProvider clock)
{
    const int DaysOfWeek = 7;

    TimeZoneInfo Zone => clock.LocalTimeZone;

    /// <summary>Without a time zone, so noted days don't shift when the user travels.</summary>
    public DateTime DayOf(DateTime utc) => DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(utc, Zone).Date, DateTimeKind.Unspecified);

    /// <summary>"15:00".</summary>
    public string HourOf(DateTime utc) => TimeZoneInfo.ConvertTimeFromUtc(utc, Zone).ToString("HH:mm", CultureInfo.InvariantCulture);

    /// <summary>Since midnight.</summary>
    public TimeSpan TimeOf(DateTime utc) => TimeZoneInfo.ConvertTimeFromUtc(utc, Zone).TimeOfDay;

    /// <summary>Weeks are numbered consecutively across years.</summary>
    public long WeekOf(DateTime utc) => DayOf(utc).Ticks / TimeSpan.TicksPerDay / DaysOfWeek;

    /// <summary>The moment in UTC at which a day begins. Where clocks go forward at midnight, that is after midnight.</summary>
    public DateTime StartOf(DateTime day)
    {
        while (Zone.IsInvalidTime(day))
            day = day.AddMinutes(15);
        return TimeZoneInfo.ConvertTimeToUtc(day, Zone);
    }

    public DateTime StartOf(long week) => StartOf(FirstDayOf(week));

    public static DateTime FirstDayOf(long week) => new(week * DaysOfWeek * TimeSpan.TicksPerDay);
}
