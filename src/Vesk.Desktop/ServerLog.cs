using Kiln;
using Microsoft.Extensions.Logging;

namespace Vesk.Desktop;

/// <summary>Writes the server's messages to the game's own log.</summary>
static class ServerLog
{
    public static void Write(LogLevel level, string text)
    {
        text = "Server: " + text;
        if (level >= LogLevel.Error) Log.Error(text);
        else if (level == LogLevel.Warning) Log.Warn(text);
        else Log.Info(text);
    }
}
