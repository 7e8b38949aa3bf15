using Microsoft.Extensions.Hosting;

namespace Vesk.Server;

/// <summary>Leaves signals such as Ctrl+C to the program that the server is part of.</summary>
sealed class PartOfProgram : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
