namespace Kiln;

/// <summary>The game's clocks. Frames have a fixed length, whatever the screen does.</summary>
public static class Time
{
    public const double FrameLength = 1 / 60.0;
    public const double FixedStep = 0.02;

    /// <summary>The wall clock for server, client and timers alike. Tests may replace it.</summary>
    public static TimeProvider Clock { get; set; } = TimeProvider.System;

    public static DateTime UtcNow => Clock.GetUtcNow().UtcDateTime;

    /// <summary>0 pauses the game; the interface and unscaled tweens carry on.</summary>
    public static double Scale { get; set; } = 1;

    public static long Frame { get; private set; }

    /// <summary>Game time since the start in seconds.</summary>
    public static double Now { get; private set; }

    public static double UnscaledNow { get; private set; }

    /// <summary>Game time since the last frame.</summary>
    public static float Delta { get; private set; }

    public static float UnscaledDelta { get; private set; }

    internal static void Advance(double seconds)
    {
        Frame++;
        UnscaledDelta = (float)seconds;
        Delta = (float)(seconds * Scale);
        UnscaledNow += seconds;
        Now += seconds * Scale;
    }

    internal static void Reset()
    {
        (Frame, Now, UnscaledNow, Delta, UnscaledDelta, Scale) = (0, 0, 0, 0, 0, 1);
        Clock = TimeProvider.System;
    }
}
