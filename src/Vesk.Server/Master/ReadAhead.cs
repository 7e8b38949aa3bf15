namespace Vesk.Server;

/// <summary>Game data, read in the background, so that the server can start meanwhile.</summary>
sealed class ReadAhead<T>(Func<T> read)
{
    readonly Task<T> reading = Task.Run(read);

#pragma warning disable RS0030 // Only who comes in the first moments has to wait.
    public T Value => reading.Result;
#pragma warning restore RS0030
}
