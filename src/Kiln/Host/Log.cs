using System.Collections.Concurrent;
using System.Diagnostics;

namespace Kiln;

public enum LogKind
{
    Info,
    Warning,
    Error,
    Exception
}

public sealed record LogLine(LogKind Kind, string Text, string Stack, DateTime Time)
{
    public bool IsError => Kind >= LogKind.Error;

    /// <summary>The game refers to something that was never made. Users play on; tests treat it as an error.</summary>
    public bool ReportsMissing { get; init; }
}

/// <summary>The program's log. In the game an error opens the error window, so report survivable problems as warnings.</summary>
public static class Log
{
    static readonly ConcurrentDictionary<string, bool> missing = [];

    /// <summary>Raised on the thread that writes.</summary>
    public static event Action<LogLine>? Written;

    public static void Info(string text) => Write(new(LogKind.Info, text, "", DateTime.UtcNow));

    public static void Warn(string text) => Write(new(LogKind.Warning, text, "", DateTime.UtcNow));

    /// <summary>For a text, sound or drawing that the game refers to but that doesn't exist. Logged only once.</summary>
    public static void Missing(string text)
    {
        if (missing.TryAdd(text, true)) Write(new(LogKind.Warning, text, "", DateTime.UtcNow) { ReportsMissing = true });
    }

    public static void Error(string text) => Write(new(LogKind.Error, text, new StackTrace(1, true).ToString(), DateTime.UtcNow));

    public static void Error(Exception exception, string? text = null) =>
        Write(new(LogKind.Exception, text == null ? Tell(exception) : $"{text}: {Tell(exception)}", exception.ToString(), DateTime.UtcNow));

    static string Tell(Exception exception) => $"{exception.GetType().Name}: {exception.Message}";

    static void Write(LogLine line) => Written?.Invoke(line);
}
