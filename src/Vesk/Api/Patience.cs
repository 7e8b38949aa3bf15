namespace Vesk.Api;

/// <summary>
/// How long a call may keep the user waiting. It is measured in real time, not in frames: a slow computer draws fewer of them, and
/// tests step through more.
/// </summary>
/// <param name="isNeeded">Whether anybody is kept waiting. If not, it never runs out.</param>
/// <param name="lives">
/// Returns whether the answer may still be on its way. A server that is merely slow then gets more time, though not all the time in
/// the world.
/// </param>
sealed class Patience(bool isNeeded, Func<bool>? lives = null)
{
    static readonly TimeSpan usual = TimeSpan.FromSeconds(15), longest = TimeSpan.FromSeconds(60), step = TimeSpan.FromSeconds(0.5);

    readonly CancellationTokenSource end = new();
    long begin;

    public bool IsNeeded => isNeeded;

    public bool IsOver => end.IsCancellationRequested;

    /// <summary>Cancelled when patience runs out. Nothing may be sent after that: the user has been told that the call failed.</summary>
    public CancellationToken End => end.Token;

    /// <summary>Dispose the result when the answer has arrived.</summary>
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
