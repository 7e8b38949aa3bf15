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

/// <summary>A desktop computer can't be felt: what it would do stands in the log.</summary>
public static class Haptics
{
    public static void Vibrate() => Log.Info("Haptics: vibration");

    public static void Play(HapticPattern pattern)
    {
        if (pattern != HapticPattern.None) Log.Info($"Haptics: {pattern}");
    }
}
