namespace Vesk.Contract;

/// <summary>Names the group, the part of the path before the operation, of a REST interface.</summary>
[AttributeUsage(AttributeTargets.Interface)]
public sealed class OperationGroupAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
