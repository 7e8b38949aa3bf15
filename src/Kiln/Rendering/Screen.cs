using System.Numerics;

namespace Kiln;

/// <summary>What the player looks at. Without a window it has a size but shows nothing.</summary>
public static class Screen
{
    /// <summary>In pixels.</summary>
    public static Vector2 Size => KilnHost.Current.Display.Size;

    public static float Width => Size.X;
    public static float Height => Size.Y;

    /// <summary>Whether the game fills the whole screen. Setting it has no effect without a window.</summary>
    public static bool IsFullScreen
    {
        get => KilnHost.Current.Display.IsFullScreen;
        set => KilnHost.Current.Display.IsFullScreen = value;
    }

    /// <summary>Whether the processor does the drawing: then every pixel counts.</summary>
    public static bool IsSoftware => KilnHost.Current.Display.Device is { IsSoftware: true };

    /// <summary>Draws only every other frame.</summary>
    public static bool SavesPower
    {
        get => KilnHost.Current.Display.SavesPower;
        set => KilnHost.Current.Display.SavesPower = value;
    }

    /// <summary>
    /// Draws only a corner of each frame, which takes a fraction of the time. <see cref="Capture"/> still returns everything. For tests
    /// that draw thousands of frames and keep a few.
    /// </summary>
    internal static bool ShowsOnlyCorner
    {
        set => KilnHost.Current.Display.ShowsOnlyCorner = value;
    }

    /// <summary>What it shows at the moment, or null without a window.</summary>
    public static Picture? Capture() => KilnHost.Current.Display.Capture();
}
