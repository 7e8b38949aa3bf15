namespace Kiln;

public static class Device
{
    /// <summary>Stores what a phone would know about itself, such as its position, in this file, and loads what is already there.</summary>
    public static void OpenState(string file) => KilnHost.Current.DeviceState.Open(file);

    /// <summary>The unobstructed part of the screen, in pixels, y up.</summary>
    public static Rect SafeArea => KilnHost.Current.SafeArea?.Invoke() ?? new(default, Screen.Size);
}
