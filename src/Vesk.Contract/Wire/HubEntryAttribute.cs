namespace Vesk.Contract;

/// <summary>
/// Marks the server's partial hub class. The generator adds a public method for each operation of the interface;
/// each hands over to the one method that the class itself has to implement:
/// <code>private partial Task&lt;WssrResponse&gt; Answer(Operation&lt;IHubMethod&gt; operation, RequestInfo request)</code>
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HubEntryAttribute(Type operations) : Attribute
{
    public Type Operations { get; } = operations;
}
