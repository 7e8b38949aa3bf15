using System.Runtime.CompilerServices;
using Kiln;
using Vesk.Content;

namespace Vesk.Tests;

/// <summary>A host without a window, stepped by hand, and a canvas to put controls on.</summary>
public abstract class UiTest : IDisposable
{
    readonly List<string> errors = [];
    readonly SynchronizationContext? context;
    readonly Scene scene;
    readonly Canvas canvas;

    protected UiTest()
    {
        Log.Written += Note;
        GameContent.Open(SharedMade.Folder);
        Host = new();
        context = SynchronizationContext.Current;
        Scenes.Learn(new EmptyScene());
        var loading = Scenes.Load("Empty");
        Step();
        scene = loading.Result;
        canvas = Ui.Canvas("Canvas", 0);
        scene.Add(canvas.Actor);
        Finger = new(() => Step());
    }

    protected KilnHost Host { get; }
    protected Scene Scene => InGame(scene);
    protected Canvas Canvas => InGame(canvas);
    protected TestPointer Finger { get; }

    /// <summary>The error lines of the log, each of which would open the error window.</summary>
    protected IReadOnlyList<string> Errors => errors;

    /// <summary>What the game names and nobody made. Must be empty in the end.</summary>
    protected List<string> Missing { get; } = [];

    /// <summary>
    /// The test runner puts a context of its own around each test, and would wait for ever for what goes on there after the last frame.
    /// </summary>
    protected T InGame<T>(T thing)
    {
        SynchronizationContext.SetSynchronizationContext(context);
        return thing;
    }

    protected void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++) InGame(Host).Step();
    }

    protected void StepUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        Expectation.StepUntil(condition, what, () => Step(), errors);

    protected void StepSeconds(double seconds) => Step((int)Math.Ceiling(seconds / Time.FrameLength - 1e-6));

    protected void Press(Key key)
    {
        Host.Input.KeyDown(key);
        Host.Input.KeyUp(key);
        StepSeconds(0.4);
    }

    protected static void Save(string name)
    {
        var folder = Path.Combine(Root(), "artifacts", "ui");
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(Path.Combine(folder, name + ".png"), UiSnapshot.Take().ToPng());
    }

    public virtual void Dispose()
    {
        TestLanguage.Reset();
        Host.Dispose();
        Log.Written -= Note;
        GC.SuppressFinalize(this);
        Assert.Empty(Missing);
    }

    void Note(LogLine line)
    {
        if (line.IsError) lock (errors) errors.Add(line.Text);
        if (line.ReportsMissing) lock (Missing) Missing.Add(line.Text);
    }

    static string Root([CallerFilePath] string here = "")
    {
        var folder = Path.GetDirectoryName(here)!;
        while (!Directory.Exists(Path.Combine(folder, "data"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }

    sealed class EmptyScene : SceneRecipe
    {
        public override string Name => "Empty";

        public override void Build(Scene scene)
        {
        }
    }
}
