using System.Globalization;

namespace Vesk;

public static class LocalTimes
{
    /// <summary>A day here with its weekday, and the time if it matters: "Sun 17 Jan, 15:00".</summary>
    public static string Moment(this DateTime time, bool hasTime = true)
    {
        var (day, hour) = Language.LanguageType switch
        {
            Language.Type.Japanese or Language.Type.ChineseTraditional => ("M月d日(ddd)", " HH:mm"),
            Language.Type.German => ("ddd d. MMM", ", HH:mm"),
            _ => ("ddd d MMM", ", HH:mm")
        };
        // Weeks end with their last second.
        return time.AddSeconds(1).Written(hasTime ? day + hour : day, hasTime ? day + hour : day);
    }

    /// <summary>From one moment to another.</summary>
    public static string Until(this DateTime start, DateTime end) => $"{start.Moment()} – {end.Moment()}";

    /// <summary>
    /// A time here, as the language of the game writes it. English has forms of its own: the others would read a month as a day.
    /// </summary>
    public static string Written(this DateTime time, string english, string others) => Language.LanguageType == Language.Type.English
        ? time.ToLocalTime().ToString(english, CultureInfo.InvariantCulture)
        : time.ToLocalTime().ToString(others, CultureInfo.CurrentCulture);
}
