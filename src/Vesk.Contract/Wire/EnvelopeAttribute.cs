namespace Vesk.Contract;

/// <summary>Marks a record that carries one call or answer and is compared by identity.</summary>
[AttributeUsage(AttributeTargets.Class)]
sealed class EnvelopeAttribute : Attribute;
