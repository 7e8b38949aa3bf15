namespace Vesk;

/// <summary>
/// Draws one picture after another, so that a list full of strangers doesn't take the processors from the game. The latest
/// request comes first: that person is on the screen now, while others may have been scrolled away.
/// </summary>
sealed class Easel
{
    readonly Stack<TaskCompletionSource> waiting = [];
    bool isTaken;

    public async Task<Picture> Paint(Func<Picture> paint)
    {
        await Turn().ConfigureAwait(false);
        try
        {
            return await Task.Run(paint).ConfigureAwait(false);
        }
        finally
        {
            PassOn();
        }
    }

    Task Turn()
    {
        lock (waiting)
        {
            if (!isTaken)
            {
                isTaken = true;
                return Task.CompletedTask;
            }
            var turn = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            waiting.Push(turn);
            return turn.Task;
        }
    }

    void PassOn()
    {
        lock (waiting)
        {
            if (waiting.TryPop(out var next)) next.SetResult();
            else isTaken = false;
        }
    }
}
