namespace Vesk.Server;

/// <summary>A document as it is stored, with its seal.</summary>
readonly record struct DocumentRow(string Type, string Owner, byte[] Body);
