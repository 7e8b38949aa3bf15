namespace Vesk;

/// <summary>What the user has chosen on this device. Change it, then <see cref="WorldManager.SaveUserInfomationSettings"/>.</summary>
public sealed class UserSettings
{
    const string Prefix = "UserInfo.Settings.";

    public bool Music { get; set; } = true;
    public bool SoundEffect { get; set; } = true;
    public bool Vibration { get; set; } = true;
    public int DrawingPreference { get; set; }

    /// <summary>The map leaves the buildings out, and half of the frames aren't drawn. Off on a new installation: the town is what the game is about, and a desktop has power.</summary>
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

    internal void Load()
    {
        Music = Load(nameof(Music), Music);
        SoundEffect = Load(nameof(SoundEffect), SoundEffect);
        Vibration = Load(nameof(Vibration), Vibration);
        DrawingPreference = LocalSaveDataManager.LoadInt(Prefix + nameof(DrawingPreference), DrawingPreference);
        BatterySaver = Load(nameof(BatterySaver), BatterySaver);
        AdventureMode = Load(nameof(AdventureMode), AdventureMode);
        MailNotification = Load(nameof(MailNotification), MailNotification);
        CheckInNotification = Load(nameof(CheckInNotification), CheckInNotification);
        CupBattleNotification = Load(nameof(CupBattleNotification), CupBattleNotification);
        EventNotification = Load(nameof(EventNotification), EventNotification);
    }

    internal void Save()
    {
        Save(nameof(Music), Music);
        Save(nameof(SoundEffect), SoundEffect);
        Save(nameof(Vibration), Vibration);
        LocalSaveDataManager.SaveValue(Prefix + nameof(DrawingPreference), DrawingPreference);
        Save(nameof(BatterySaver), BatterySaver);
        Save(nameof(AdventureMode), AdventureMode);
        Save(nameof(MailNotification), MailNotification);
        Save(nameof(CheckInNotification), CheckInNotification);
        Save(nameof(CupBattleNotification), CupBattleNotification);
        Save(nameof(EventNotification), EventNotification);
    }

    static bool Load(string name, bool fallback) => LocalSaveDataManager.LoadBool(Prefix + name, fallback);

    static void Save(string name, bool value) => LocalSaveDataManager.SaveValue(Prefix + name, value);
}
