/*
 * Creates the device services and hooks them into the frame: sound and location step with the
 * input, saving comes at the end of the frame, and shutdown closes sound and both stores.
 */
namespace Kiln;

public sealed partial class KilnHost
{
    internal SoundSystem Sound { get; } = new();
    internal PreferenceStore Preferences { get; } = new();
    internal DeviceState DeviceState { get; } = new();
    internal LocationService Location { get; private set; } = null!;

    /// <summary>From the window, if there is one.</summary>
    internal Func<Rect>? SafeArea { get; set; }

    partial void JoinDevices()
    {
        // Must precede the registrations, because Location.Step is bound to this instance.
        Location = new(DeviceState);
        Systems.Add(FramePhase.Input, Sound.Step);
        Systems.Add(FramePhase.Input, Location.Step);
        Systems.Add(FramePhase.End, Preferences.Step);
        Systems.Add(FramePhase.End, DeviceState.Step);
        Systems.Add(FramePhase.Shutdown, Preferences.Close);
        Systems.Add(FramePhase.Shutdown, DeviceState.Close);
        Systems.Add(FramePhase.Shutdown, Sound.Close);
    }
}
