/*
 * Runs one channel of cut-scenes, with at most one scene showing and one waiting for its template.
 * Play registers a request, Begin swaps it in once loaded, and Stop and Skip finish both early.
 * Ending a Showing completes a task whose continuations can run at once and call back into this
 * class, so the fields are updated before End is called.
 */
namespace Vesk.Cutscene;

/// <summary>One channel: what it shows, and what waits until it is loaded.</summary>
sealed class SingleDemoPlayer(DemoManager manager)
{
    Showing? showing;
    Showing? waiting;

    public bool IsPaused
    {
        get => showing?.IsPaused ?? false;
        set
        {
            if (showing != null) showing.IsPaused = value;
        }
    }

    public Showing? Showing => showing;

    public double? Time => showing?.Time;

    /// <summary>
    /// A scene that was taken down has no Time, so it has no key either, even while the field still
    /// refers to it.
    /// </summary>
    public string? Key => Time == null ? null : showing!.Info.keyCode;

    public Task<DemoEnd> Play(PlayInfo info, Task<DemoXX?> loading)
    {
        var next = new Showing(info, manager);
        var dropped = waiting;
        waiting = next;
        dropped?.End(DemoEnd.Replaced);
        // A template that is already loaded begins within this call, without waiting for a later
        // turn.
        if (loading.IsCompleted) Begin(next, loading.Outcome());
        else manager.Run(async () => Begin(next, await manager.Own(loading)));
        return next.Over;
    }

    public void Stop()
    {
        var (stopped, dropped) = (showing, waiting);
        (showing, waiting) = (null, null);
        stopped?.TakeDown();
        stopped?.End(DemoEnd.Stopped);
        dropped?.End(DemoEnd.Stopped);
    }

    /// <summary>Lets the caller continue with what comes next. The scene stays visible until then, so there is no gap.</summary>
    public void Skip()
    {
        var dropped = waiting;
        waiting = null;
        showing?.End(DemoEnd.Skipped);
        dropped?.End(DemoEnd.Skipped);
    }

    void Begin(Showing next, DemoXX? template)
    {
        // Another scene was requested meanwhile, or the channel was stopped.
        if (waiting != next) return;
        waiting = null;
        if (!template.IsAlive() || !manager.CanPlay)
        {
            next.End(DemoEnd.Missing);
            return;
        }
        var needed = next.Needs(template!).ToArray();
        Showing[] replaced = [.. manager.Showings.Where(other => other == showing || other.Uses(template!, needed))];
        // Loans go back before the new scene borrows the same people. The callers are told only at
        // the end, when the new scene is already in place.
        foreach (var other in replaced) other.TakeDown();
        showing = next;
        try
        {
            next.Begin(template!);
        }
        catch (Exception e)
        {
            Log.Warn($"The cut-scene \"{next.Info.keyCode}\" can't be played. {e}");
            next.TakeDown();
            next.End(DemoEnd.Missing);
        }
        foreach (var other in replaced) other.End(DemoEnd.Replaced);
    }
}
