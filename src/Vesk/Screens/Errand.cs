namespace Vesk;

/// <summary>
/// Lets the user do one thing at a time: whatever a button or tap starts while another errand of the same screen is running is
/// dropped. An errand ends with its method, even if that fails, so there is nothing to unlock.
/// </summary>
public sealed class Errand(Component owner)
{
    Routine? running, leaving;

    public bool IsBusy => running is { IsOver: false };

    /// <returns>False if it was dropped.</returns>
    public bool Begin(Func<Task> next)
    {
        if (IsBusy) return false;
        running = owner.Run(next);
        return true;
    }

    /// <summary>
    /// Starts the way out. Unlike other errands, it isn't dropped while one is running but waits for it, and is abandoned only if the
    /// user does something else in the meantime.
    /// </summary>
    public void Leave(Func<Task> way)
    {
        if (Begin(way)) leaving = running;
        else if (running != leaving) owner.Run(() => LeaveAfter(running!, way));
    }

    async Task LeaveAfter(Routine last, Func<Task> way)
    {
        var presses = Input.Presses;
        await owner.Own(last.Over);
        if (presses == Input.Presses) Leave(way);
    }
}
