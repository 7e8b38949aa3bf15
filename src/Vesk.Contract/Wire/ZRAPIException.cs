namespace Vesk.Contract;

/// <summary>A call to the game server failed, for the reason given by the code.</summary>
public class ZRAPIException(ERROR_CODE code, string? message, Exception? inner = null) : Exception(message, inner)
{
    public ERROR_CODE APIErrorCode { get; } = code;

    /// <summary>The exception for a code that both transports treat alike.</summary>
    internal static ZRAPIException For(ERROR_CODE code, string? message)
    {
        if (code == ERROR_CODE.Maintenance) return new ZRAPIMaintenanceException();
        if ((code & ERROR_CODE.FatalErrorBit) != 0) return new ZRAPIFatalException(code, message);
        if ((code & ERROR_CODE.WarningErrorBit) != 0) return new ZRAPIWarningException(code, message);
        return new ZRAPIException(code, message);
    }
}
