using System.Reflection;

namespace Vesk;

/// <summary>The user's settings on this device. After changing one, call <see cref="WorldManager.SaveUserInfomationSettings"/>.</summary>
public sealed class UserSettings
{
    const string Prefix = "UserInfo.Settings.";

    public bool Music { get; set; } = true;
    public bool SoundEffect { get; set; } = true;
    public bool Vibration { get; set; } = true;
    public int DrawingPreference { get; set; }

    /// <summary>
    /// Leaves out the buildings on the map and draws only half of the frames. Off by default: the town is what the game is about,
    /// and a desktop has power.
    /// </summary>
    public bool BatterySaver
    {
        get;
        set => Screen.SavesPower = field = value;
    }

    public bool AdventureMode { get; set; } = true;
    public bool MailNotification { get; set; } = true;
    public bool CheckInNotification { get; set; } = true;
    public bool CupBattleNotification { get; set; } = true;
    public bool EventNotification { get; set; } = true;

    /// <summary>All settings, each stored under its name, so that a new one only needs its line above.</summary>
    static readonly PropertyInfo[] all = typeof(UserSettings).GetProperties();

    internal void Load()
    {
        foreach (var setting in all)
        {
            var stored = LocalSaveDataManager.LoadInt(Prefix + setting.Name, Convert.ToInt32(setting.GetValue(this)));
            setting.SetValue(this, Convert.ChangeType(stored, setting.PropertyType));
        }
    }

    internal void Save()
    {
        foreach (var setting in all) LocalSaveDataManager.SaveValue(Prefix + setting.Name, Convert.ToInt32(setting.GetValue(this)));
    }
}
