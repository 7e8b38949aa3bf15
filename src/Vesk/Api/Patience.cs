namespace Vesk.Api;

/// <summary>
/// How long a call may keep the user waiting. It goes by the clock on the wall, as the line does: a slow computer shows fewer frames,
/// and tests step more of them.
/// </summary>
/// <param name="isNeeded">Whether anybody is kept waiting. If not, it never ends.</param>
/// <param name="lives">
/// Tells whether the answer may still be on its way. A server that is only slow gets more time then, though not all the time in the world.
/// </param>
sealed class Patience(bool isNeeded, Func<bool>? lives = null)
{
    static readonly TimeSpan usual = TimeSpan.FromSeconds(15), longest = TimeSpan.FromSeconds(60), step = TimeSpan.FromSeconds(0.5);

    readonly CancellationTokenSource end = new();
    long begin;

    public bool IsNeeded => isNeeded;

    public bool IsOver => end.IsCancellationRequested;

    /// <summary>Whoever gets it sends nothing more after the end: the user has been told that it failed.</summary>
    public CancellationToken End => end.Token;

    /// <summary>Dispose what it gives when the answer is there.</summary>
    public IDisposable? Begin()
    {
        begin = Time.Clock.GetTimestamp();
        return isNeeded ? Time.Clock.CreateTimer(_ => Check(), null, usual, step) : null;
    }

    void Check()
    {
        if (lives?.Invoke() != true || Time.Clock.GetElapsedTime(begin) > longest) end.Cancel();
    }
}
