namespace Kiln;

/// <summary>The system clipboard. Without a window, text stays within the program.</summary>
public static class Clipboard
{
    static string own = "";

    /// <summary>How the window reads and writes the system clipboard.</summary>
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
