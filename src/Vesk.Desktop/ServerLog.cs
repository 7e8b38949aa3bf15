using Kiln;
using Microsoft.Extensions.Logging;

namespace Vesk.Desktop;

/// <summary>What the server has to tell stands in the same log as the game's own lines.</summary>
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
