namespace Vesk.Server;

/// <summary>How an operation ended. An error here means to the client that the connection is broken, not that the rules said no.</summary>
readonly record struct Outcome(ERROR_CODE Error, byte[]? Result);
