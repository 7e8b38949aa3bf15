namespace Vesk.Server;

/// <summary>A document's class, under whose name it is stored, and whose it is.</summary>
readonly record struct DocumentKey(Type Type, string Owner);
