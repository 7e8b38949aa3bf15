namespace Vesk.App;

/// <summary>What this device knows of its user. So far only the settings.</summary>
public sealed class UserInfomation
{
    public UserSettings Settings { get; set; } = new();
}

public sealed class UserSettings
{
    public bool Music { get; set; } = true;
    public bool SoundEffect { get; set; } = true;
    public bool Vibration { get; set; } = true;
}
