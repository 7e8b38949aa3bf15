using Microsoft.AspNetCore.SignalR.Client;

namespace Vesk.Api;

/// <summary>When to try again after the connection got lost: quickly at first, then at odd moments, and not for more than a minute.</summary>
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
