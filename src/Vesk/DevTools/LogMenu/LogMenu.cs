/*
 * Collects log lines in a queue and shows them as one text at the bottom of a dark, half-height
 * panel. Build assembles the canvas and the component, and Keep adds a hidden one to the actors
 * that outlast a scene. From Awake to OnDestroy the component listens to the log, whether or not
 * its window is open.
 */
namespace Vesk.DevTools;

/// <summary>For developers: shows the latest lines of the log over everything else, and lets all touches through. F12 opens and closes it.</summary>
public sealed class LogMenu : Component
{
    const int MostLines = 60;

    readonly Queue<string> lines = [];

    public required Label TextUI { get; init; }
    public required Actor Window { get; init; }

    /// <summary>Keeps it at hand over all screens, even when the game restarts.</summary>
    public static void Keep()
    {
        var menu = Build();
        // Hides the window only. The component sits on the canvas's actor, which stays active, so
        // F12 is still noticed.
        menu.Window.ActiveSelf = false;
        Scenes.Kept.Add(menu.Actor);
    }

    public static LogMenu Build()
    {
        var canvas = Ui.Canvas(nameof(LogMenu), CanvasOrder.ErrorWindow + 1);
        var text = Ui.Text(TextStyles.Caption with { Size = TextStyles.Smallest, Anchor = TextAnchor.Bottom }, "", Palette.TextOnDark, readsTags: true);
        canvas.Actor.Add(new CanvasGroup { Alpha = 0.85f, BlocksTouches = false });
        var back = Ui.Picture(Draw.Flat(Palette.Ink950, 0)).On(canvas).Fill(0, Canvas.Reference.Y / 2);
        // Cuts off older lines that grow beyond the top of the panel, since the text is anchored
        // at the bottom.
        back.Actor.Add(new Mask());
        return canvas.Actor.Add(new LogMenu { TextUI = text.On(back).Fill(24, 24, 24, 24), Window = back.Actor });
    }

    protected override void Awake() => Log.Written += OnLogMessage;

    protected override void Update()
    {
        if (Input.WasPressed(Key.F12)) Window.ActiveSelf = !Window.ActiveSelf;
    }

    protected override void OnDestroy() => Log.Written -= OnLogMessage;

    void OnLogMessage(LogLine line)
    {
        // Lines written on other threads are dropped, which keeps the queue and the label to the
        // main thread.
        if (line.Text.Length == 0 || !MainThread.IsCurrent) return;
        lines.Enqueue(line.Kind switch
        {
            LogKind.Info => line.Text,
            LogKind.Warning => $"<color=yellow>{line.Text}</color>",
            _ => $"<color=red>{line.Text}\n{line.Stack}</color>"
        });
        // One removal is enough, as each call adds one entry: the 61st pushes out the first. An
        // error counts as one entry however long its stack is.
        if (lines.Count > MostLines) lines.Dequeue();
        TextUI.Text = string.Join('\n', lines);
    }
}
