namespace Vesk.Contract;

/// <summary>Marks a stored member of a wire record and gives the key under which it travels.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class KeyAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
