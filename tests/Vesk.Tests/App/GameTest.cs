using System.Runtime.CompilerServices;
using Kiln;
using Vesk.Content;

namespace Vesk.Tests;

/// <summary>The whole game without a window and without a server.</summary>
public abstract class GameTest : PlayedTest, IDisposable
{
    readonly KilnHost host = new();
    readonly List<string> errors = [], missing = [];
    readonly SynchronizationContext? context = SynchronizationContext.Current;

    protected GameTest()
    {
        Log.Written += Note;
        GameContent.Open(SharedMade.Folder);
        Scenes.Learn(typeof(SystemBuilder).Assembly);
    }

    /// <summary>The error lines of the log, each of which opens the error window.</summary>
    protected IReadOnlyList<string> Errors => errors;

    /// <summary>For keys.</summary>
    protected InputQueue Keys => host.Input;

    protected override void Step(int frames = 1)
    {
        // The test runner puts a context of its own around each test, and would wait for ever for answers that come after its end.
        SynchronizationContext.SetSynchronizationContext(context);
        for (var i = 0; i < frames; i++) host.Step();
    }

    protected override void StepUntil(Func<bool> condition, double seconds = 20, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        Expectation.StepUntil(condition, what, () => Step(), errors, seconds);

    /// <summary>From nothing or from a running game to the title, and until its covers have gone.</summary>
    protected void Boot()
    {
        SystemBuilder.ForceReboot();
        AwaitTitle();
    }

    protected void AwaitTitle()
    {
        Step();
        StepUntil(() => SystemBuilder.IsInitialized.CurrentValue);
        Step(30);
    }

    public virtual void Dispose()
    {
        TestLanguage.Reset();
        host.Dispose();
        Log.Written -= Note;
        GC.SuppressFinalize(this);
        Assert.Empty(missing);
    }

    void Note(LogLine line)
    {
        if (line.IsError) lock (errors) errors.Add(line.Text);
        if (line.ReportsMissing) lock (missing) missing.Add(line.Text);
    }
}
