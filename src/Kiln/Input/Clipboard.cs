namespace Kiln;

/// <summary>The system's clipboard. Without a window it keeps its text to itself.</summary>
public static class Clipboard
{
    static string own = "";

    /// <summary>The window's: how to read and how to write.</summary>
    internal static (Func<string> Read, Action<string> Write)? Device { get; set; }

    public static string Text
    {
        get => Device is { } device ? device.Read() : own;
        set
        {
            own = value;
            Device?.Write(value);
        }
    }
}
