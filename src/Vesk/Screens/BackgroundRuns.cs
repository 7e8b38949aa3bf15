namespace Vesk;

/// <summary>What the game asks the server by itself. Nobody waits for it, so an outage is no reason to begin anew.</summary>
static class BackgroundRuns
{
    const double Pause = 10;

    /// <summary>Like <see cref="Component.Run"/>, but where no answer comes it asks again later, as long as the connection may come back.</summary>
    public static Running RunUntilAnswered(this Component owner, Func<Task> ask) => owner.Run(async () =>
    {
        while (true)
        {
            try
            {
                await ask();
                return;
            }
            catch (ZRAPIConnectionError) when (ZRConnectionManager.Instance?.GetConnectionStatus() == API_CONNECTION_STATUS.Connected)
            {
                await owner.Seconds(Pause);
            }
        }
    });
}
