namespace Vesk.Server;

/// <summary>The outcome of an operation. To the client, an error here means a broken connection, not that the rules said no.</summary>
readonly record struct Outcome(ERROR_CODE Error, byte[]? Result);
