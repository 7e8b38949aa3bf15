namespace Vesk.Contract.Generator;

/// <summary>An argument or result, with its type as declared (which tells whether it may be null).</summary>
internal sealed record ParameterModel(string Name, string Declared, WireType Type);
