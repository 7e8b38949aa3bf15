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

    /// <summary>The same for something that can wait: while another errand is running, it waits for its turn, unless the user does something else in the meantime.</summary>
    public void BeginInTurn(Func<Task> next)
    {
        if (!Begin(next)) WaitFor(running!, () => BeginInTurn(next));
    }

    /// <summary>Starts the way out, which waits for its turn, too. Nothing else may follow it.</summary>
    public void Leave(Func<Task> way)
    {
        if (Begin(way)) leaving = running;
        else if (running != leaving) WaitFor(running!, () => Leave(way));
    }

    void WaitFor(Routine last, Action next)
    {
        var presses = Input.Presses;
        owner.Run(async () =>
        {
            await owner.Own(last.Over);
            if (presses == Input.Presses) next();
        });
    }
}
