using System.Globalization;

namespace Vesk;

public static class LocalTimes
{
    /// <summary>
    /// A time here, as the language of the game writes it. English has forms of its own: the others would read a month as a day.
    /// </summary>
    public static string Written(this DateTime time, string english, string others) => Language.LanguageType == Language.Type.English
        ? time.ToLocalTime().ToString(english, CultureInfo.InvariantCulture)
        : time.ToLocalTime().ToString(others, CultureInfo.CurrentCulture);
}
