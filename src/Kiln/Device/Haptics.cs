namespace Kiln;

public enum HapticPattern
{
    Selection,
    Success,
    Warning,
    Failure,
    LightImpact,
    MediumImpact,
    HeavyImpact,
    None
}

/// <summary>Desktop computers don't vibrate, so this only writes to the log.</summary>
public static class Haptics
{
    public static void Vibrate() => Log.Info("Haptics: vibration");

    public static void Play(HapticPattern pattern)
    {
        if (pattern != HapticPattern.None) Log.Info($"Haptics: {pattern}");
    }
}
