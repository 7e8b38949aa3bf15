namespace Vesk.Contract;

/// <summary>
/// A transport for calls. The generated proxies (<c>ConnectionProxy</c>, <c>HubMethodProxy</c>…) implement the
/// operation interfaces on top of one.
/// </summary>
public interface IOperationCaller
{
    /// <param name="operation">The hub method's name, or the path of a REST operation.</param>
    /// <param name="parameters">The packed arguments.</param>
    Task Call(string operation, RequestParametersEncoder parameters);

    /// <inheritdoc cref="Call"/>
    Task<T?> Call<T>(string operation, RequestParametersEncoder parameters);
}
