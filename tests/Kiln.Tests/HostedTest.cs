/*
 * Builds a host with an empty scene for each test and takes it down again in Dispose. Tests of the
 * whole assembly run one after another, because the log, the scenes and the time are static and
 * shared.
 */
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Kiln.Tests;

/// <summary>A host without a window, stepped by hand.</summary>
public abstract class HostedTest : IDisposable
{
    protected HostedTest()
    {
        // Comes before the host is made, so that lines written while it starts are kept too.
        Log.Written += Note;
        Host = new();
        Scenes.Learn(new EmptyScene());
        Loading = Scenes.Load("Empty");
        // Scene reads the Result of the load, which would block if it weren't finished, so a frame
        // passes first.
        Step();
    }

    protected KilnHost Host { get; }
    protected List<string> Told { get; } = [];
    protected List<LogLine> Lines { get; } = [];
    protected Scene Scene => Loading.Result;

    Task<Scene> Loading { get; }

    protected void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++) Host.Step();
    }

    /// <summary>
    /// Rounds up, so a part of a frame counts as a whole one.
    /// </summary>
    protected void StepSeconds(double seconds) => Step((int)Math.Ceiling(seconds / Time.FrameLength));

    public void Dispose()
    {
        Host.Dispose();
        Log.Written -= Note;
    }

    void Note(LogLine line)
    {
        lock (Lines) Lines.Add(line);
    }

    sealed class EmptyScene : SceneRecipe
    {
        public override string Name => "Empty";

        public override void Build(Scene scene)
        {
        }
    }
}
