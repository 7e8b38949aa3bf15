namespace Vesk.Server;

/// <summary>A document's class, under whose name it is stored, and its owner.</summary>
readonly record struct DocumentKey(Type Type, string Owner);
