namespace Kiln;

public sealed partial class KilnHost
{
    internal SoundSystem Sound { get; } = new();
    internal PreferenceStore Preferences { get; } = new();

    partial void JoinDevices()
    {
        Systems.Add(FramePhase.Input, Sound.Step);
        Systems.Add(FramePhase.End, Preferences.Step);
        Systems.Add(FramePhase.Shutdown, Preferences.Close);
        Systems.Add(FramePhase.Shutdown, Sound.Close);
    }
}
