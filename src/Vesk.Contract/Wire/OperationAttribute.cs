namespace Vesk.Contract;

/// <summary>Gives an operation's wire name where it differs from its method's name.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OperationAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
