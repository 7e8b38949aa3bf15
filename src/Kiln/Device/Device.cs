namespace Kiln;

public static class Device
{
    /// <summary>Keeps in this file what a phone knows of itself, such as where it is, and goes on from what stands there.</summary>
    public static void Remember(string file) => KilnHost.Current.Memory.Open(file);

    /// <summary>The part of the screen that nothing covers: in pixels, y up.</summary>
    public static Rect SafeArea => KilnHost.Current.SafeArea?.Invoke() ?? new(default, Screen.Size);
}
