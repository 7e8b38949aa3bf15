using System.Collections.Concurrent;
using System.Globalization;
using Kiln;

namespace Vesk.Desktop;

/// <summary>Writes this run's log to its own file, on its own thread, and keeps the logs of the last few runs.</summary>
public sealed class LogFile : IDisposable
{
    const int KeptRuns = 10;
    const long LargestFile = 20_000_000;

    readonly BlockingCollection<LogLine> lines = [];
    readonly Thread writer;

    public LogFile(string folder)
    {
        Path = System.IO.Path.Combine(folder, $"{DateTime.Now.ToString("yyyy-MM-dd-HHmmss", CultureInfo.InvariantCulture)}.log");
        foreach (var old in Directory.GetFiles(folder, "*.log").Order().SkipLast(KeptRuns - 1)) File.Delete(old);
        writer = new(Write) { IsBackground = true, Name = "Log" };
        writer.Start();
        Log.Written += Add;
        AppDomain.CurrentDomain.UnhandledException += Fail;
    }

    public string Path { get; }

    public void Dispose()
    {
        AppDomain.CurrentDomain.UnhandledException -= Fail;
        Log.Written -= Add;
        lines.CompleteAdding();
        writer.Join(TimeSpan.FromSeconds(5));
    }

    /// <summary>One log line, with the rest of its text indented below, so that no text can pass for another log line.</summary>
    static string Format(LogLine line)
    {
        var text = string.Create(CultureInfo.InvariantCulture, $"{line.Time.ToLocalTime():HH:mm:ss.fff} {line.Kind,-9} {line.Text}");
        if (line.Stack.Length > 0) text += "\n" + line.Stack.TrimEnd();
        return text.ReplaceLineEndings("\n    ");
    }

    void Add(LogLine line)
    {
        if (line.Kind >= LogKind.Warning) Console.Error.WriteLine($"{line.Kind}: {line.Text}");
        try
        {
            lines.Add(line);
        }
        catch (InvalidOperationException)
        {
            // The last words of a thread that outlived the log.
        }
    }

    void Write()
    {
        try
        {
            WriteFile();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A full disk ends the log, not the game.
            Console.Error.WriteLine($"The log can't be written: {e.Message}");
            foreach (var _ in lines.GetConsumingEnumerable()) { }
        }
    }

    void WriteFile()
    {
        using var file = new StreamWriter(Path);
        foreach (var line in lines.GetConsumingEnumerable())
        {
            if (file.BaseStream.Position > LargestFile) continue;
            file.WriteLine(Format(line));
            if (lines.Count == 0) file.Flush();
        }
    }

    void Fail(object sender, UnhandledExceptionEventArgs e)
    {
        Log.Error((Exception)e.ExceptionObject, "The program crashed");
        Dispose();
    }
}
