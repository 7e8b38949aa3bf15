namespace Vesk.Contract;

/// <summary>
/// One operation as the peer that implements it runs it: unpack the arguments, call, pack the result. The generated
/// tables (<c>ConnectionOperations.All</c>, <c>HubMethodOperations.All</c>…) hold them.
/// </summary>
/// <typeparam name="T">The operation interface. Implement it on an object that is made for each call and knows the caller.</typeparam>
public sealed class Operation<T>(string name, Func<T, byte[]?, Task<byte[]?>> run)
{
    /// <summary>The hub method's name, or the path of a REST operation.</summary>
    public string Name { get; } = name;

    /// <summary>Returns the packed result, or null for operations without one.</summary>
    public async Task<byte[]?> Run(T target, byte[]? parameters) => await run(target, parameters);
}
