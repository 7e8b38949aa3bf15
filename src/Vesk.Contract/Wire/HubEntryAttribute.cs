namespace Vesk.Contract;

/// <summary>
/// Marks the server's partial hub class. The generator adds a public method for each operation of the interface;
/// each hands over to the class's own <c>Answer</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HubEntryAttribute(Type operations) : Attribute
{
    public Type Operations { get; } = operations;
}
