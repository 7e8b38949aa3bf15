namespace Kiln;

public static class Sound
{
    /// <summary>The audio clock in seconds. It runs at the pace of what is heard, and without a device at the pace of the frames.</summary>
    public static double Now => (double)KilnHost.Current.Sound.Mixer.Frames / Mixer.Rate;

    /// <summary>Whether there is a device. Without one everything plays silently and ends at the right time.</summary>
    public static bool IsHeard => KilnHost.Current.Sound.IsHeard;

    /// <summary>Looks for a device in the background. Call it once, after the first picture.</summary>
    public static Task Open() => KilnHost.Current.Sound.Open();
}
