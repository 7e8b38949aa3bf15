namespace Vesk.Contract;

/// <summary>What a peer sent is truncated, corrupt or too large.</summary>
public sealed class WireFormatException(string message, Exception? inner = null)
    : InvalidOperationException(message, inner);
