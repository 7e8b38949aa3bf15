namespace Vesk.Contract.Generator;

/// <summary>An argument or result, with its type as declared (which tells whether it may be null).</summary>
sealed record ParameterModel(string Name, string Declared, WireType Type);
