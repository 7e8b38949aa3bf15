namespace Kiln;

public static class Sound
{
    /// <summary>The audio clock in seconds. It advances with what is heard or, without a device, with the frames.</summary>
    public static double Now => (double)KilnHost.Current.Sound.Mixer.Frames / Mixer.Rate;

    /// <summary>Whether there is a device. Without one everything plays silently and ends at the right time.</summary>
    public static bool HasDevice => KilnHost.Current.Sound.HasDevice;

    /// <summary>Looks for a device in the background. Call it once, after the first frame.</summary>
    public static Task Open() => KilnHost.Current.Sound.Open();
}
