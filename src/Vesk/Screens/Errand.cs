namespace Vesk;

/// <summary>
/// One thing at a time: what buttons and taps begin while another errand of the same screen runs is dropped. It ends with its
/// method, also by a failure, so there is nothing to unlock.
/// </summary>
public sealed class Errand(Component owner)
{
    Running? running, leaving;

    public bool IsBusy => running is { IsOver: false };

    /// <returns>Whether it has begun.</returns>
    public bool Begin(Func<Task> next)
    {
        if (IsBusy) return false;
        running = owner.Run(next);
        return true;
    }

    /// <summary>The way out isn't dropped: it waits for what still runs, and is forgotten when the user does something else meanwhile.</summary>
    public void Leave(Func<Task> way)
    {
        if (Begin(way)) leaving = running;
        else if (running != leaving) owner.Run(() => LeaveAfter(running!, way));
    }

    async Task LeaveAfter(Running last, Func<Task> way)
    {
        var presses = Input.Presses;
        await owner.Own(last.Over);
        if (presses == Input.Presses) Leave(way);
    }
}
