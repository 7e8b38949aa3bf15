namespace Kiln;

public sealed partial class KilnHost
{
    internal SoundSystem Sound { get; } = new();

    partial void JoinDevices()
    {
        Systems.Add(FramePhase.Input, Sound.Step);
        Systems.Add(FramePhase.Shutdown, Sound.Close);
    }
}
