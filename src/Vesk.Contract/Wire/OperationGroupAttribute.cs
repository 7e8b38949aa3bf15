namespace Vesk.Contract;

/// <summary>
/// Marks an interface whose methods are operations between client and server; both ends are generated. REST
/// interfaces name their group, the part of the path before the operation.
/// </summary>
[AttributeUsage(AttributeTargets.Interface)]
public sealed class OperationGroupAttribute(string? name = null) : Attribute
{
    public string? Name { get; } = name;
}
