namespace Vesk.Server;

/// <summary>Game data, read in the background while the server starts.</summary>
sealed class ReadAhead<T>(Func<T> read)
{
    readonly Task<T> reading = Task.Run(read);

#pragma warning disable RS0030 // Only the first callers may have to wait.
    public T Value => reading.Result;
#pragma warning restore RS0030
}
