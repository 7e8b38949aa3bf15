using Microsoft.AspNetCore.SignalR.Client;

namespace Vesk.Api;

/// <summary>When to retry after the connection was lost: quickly at first, then at random intervals, and for no more than a minute.</summary>
public sealed class ConnectionRetryPolicy : IRetryPolicy
{
    static readonly double[] firstSeconds = [0.5, 0.5, 1, 1, 2, 2];

    public TimeSpan? NextRetryDelay(RetryContext retryContext)
    {
        var before = retryContext.PreviousRetryCount;
        if (before < firstSeconds.Length) return TimeSpan.FromSeconds(firstSeconds[before]);
        return retryContext.ElapsedTime < TimeSpan.FromMinutes(1) ? TimeSpan.FromSeconds(Random.Shared.NextDouble() * 5) : null;
    }
}
