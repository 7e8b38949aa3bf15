using System.Globalization;

namespace Vesk;

/// <content>What this device remembers of its user from run to run.</content>
public sealed partial class WorldManager
{
    const string AwardTimeKey = "LastGetUserAwadTime";

    /// <summary>Loads what is stored; on a new device, or after everything was wiped, the default settings apply.</summary>
    public void CreateUserInfo()
    {
        UserInfomation = new();
        LocalSaveDataManager.Initialize(SaveUserInfomationSettings);
        UserInfomation.Settings.Load();
    }

    public void SaveUserInfomationSettings() => UserInfomation.Settings.Save();

    /// <summary>Awards after this time are new.</summary>
    public static DateTime LoadNewAwardDateTime() => LoadTime(AwardTimeKey) ?? DateTime.MinValue;

    public static void SaveNewAwardDateTime(DateTime dateTime) => SaveTime(AwardTimeKey, dateTime);

    public static void DeleteNewAwardDateTime() => Preferences.Delete(AwardTimeKey);

    /// <summary>True at most once in half an hour for each key, so that warnings don't nag.</summary>
    public static bool LocalHalfAnHourProgressCheck(string key)
    {
        var now = Time.UtcNow;
        // A time in the future was stored before somebody set the clock back.
        if (LoadTime(key) is { } last && last <= now && now < last.AddMinutes(30)) return false;
        SaveTime(key, now);
        return true;
    }

    /// <summary>True once a day for each key; the day begins at the user's local midnight.</summary>
    public static bool LocalOneDayProgressCheck(string key)
    {
        var now = Time.UtcNow;
        var isNew = LoadTime(key)?.ToLocalTime().Date != now.ToLocalTime().Date;
        SaveTime(key, now);
        return isNew;
    }

    static DateTime? LoadTime(string key) =>
        DateTime.TryParse(LocalSaveDataManager.LoadString(key), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time)
            ? time
            : null;

    static void SaveTime(string key, DateTime time) => LocalSaveDataManager.SaveValue(key, time.ToString(CultureInfo.InvariantCulture));
}
