/*
 * Gives each test a temporary folder and the log lines written while it runs. The log's event is
 * static, so tests must not run side by side, or they would note each other's lines.
 */
using Kiln;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Vesk.Desktop.Tests;

/// <summary>A folder of its own, and the log of what happened.</summary>
public abstract class FolderTest : IDisposable
{
    protected FolderTest() => Log.Written += Note;

    protected string Folder { get; } = Directory.CreateTempSubdirectory("desktop").FullName;
    protected List<LogLine> Lines { get; } = [];

    public void Dispose()
    {
        Log.Written -= Note;
        Directory.Delete(Folder, recursive: true);
    }

    protected string PathOf(string name) => Path.Combine(Folder, name);

    void Note(LogLine line)
    {
        // Log lines may come from other threads.
        lock (Lines) Lines.Add(line);
    }
}
