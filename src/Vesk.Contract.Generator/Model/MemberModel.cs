namespace Vesk.Contract.Generator;

/// <summary>A stored member of a record.</summary>
sealed record MemberModel(string Name, string Key, WireType Type);
