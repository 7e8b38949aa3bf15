namespace Vesk;

/// <summary>
/// One thing at a time: what buttons and taps begin while another errand of the same screen runs is dropped. It ends with its
/// method, also by a failure, so there is nothing to unlock.
/// </summary>
public sealed class Errand(Component owner)
{
    Running? running;

    public bool IsBusy => running is { IsOver: false };

    /// <returns>Whether it has begun.</returns>
    public bool Begin(Func<Task> next)
    {
        if (IsBusy) return false;
        running = owner.Run(next);
        return true;
    }
}
