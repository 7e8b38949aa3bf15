using System.Globalization;

namespace Vesk;

/// <summary>Formats dates and times in local time, as the language of the game writes them. Everything on screen uses these.</summary>
public static class LocalTimes
{
    static bool IsEastAsian => Language.LanguageType is Language.Type.Japanese or Language.Type.ChineseTraditional;

    static string BeforeTime => IsEastAsian ? " " : ", ";

    /// <summary>"Sun 17 Jan, 15:00".</summary>
    public static string Moment(this DateTime time) => time.DayHere() + BeforeTime + time.TimeHere();

    /// <summary>"17 Jan 2027, 15:00", for what may be long ago.</summary>
    public static string MomentWithYear(this DateTime time) =>
        time.ToLocalTime().ToString(IsEastAsian ? "yyyy年M月d日" : Language.LanguageType == Language.Type.German ? "d. MMM yyyy" : "d MMM yyyy", Culture) + BeforeTime + time.TimeHere();

    /// <summary>From one moment to another.</summary>
    public static string Until(this DateTime start, DateTime end) => $"{start.Moment()} ～ {end.Moment()}";

    /// <summary>"Sun 17 Jan".</summary>
    public static string DayHere(this DateTime time) =>
        time.ToLocalTime().ToString(IsEastAsian ? "M月d日(ddd)" : Language.LanguageType == Language.Type.German ? "ddd, d. MMM" : "ddd d MMM", Culture);

    /// <summary>"15:00".</summary>
    public static string TimeHere(this DateTime time) => time.ToLocalTime().ToString("HH:mm", CultureInfo.InvariantCulture);

    /// <summary>"15:00:07".</summary>
    public static string ExactTimeHere(this DateTime time) => time.ToLocalTime().ToString("HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>"2027/01/17 15:00:07", for records.</summary>
    public static string ExactMoment(this DateTime time) => time.ToLocalTime().ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);

    public static bool IsToday(this DateTime time) => time.ToLocalTime().Date == Time.UtcNow.ToLocalTime().Date;

    /// <summary>The week of a ranking is stored up to its last second, but people name the moment after it.</summary>
    public static DateTime AfterLastSecond(this DateTime end) => end.AddSeconds(1);

    static CultureInfo Culture => Language.LanguageType == Language.Type.English ? CultureInfo.InvariantCulture : CultureInfo.CurrentCulture;
}
