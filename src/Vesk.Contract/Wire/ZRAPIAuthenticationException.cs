namespace Vesk.Contract;

/// <summary>The server does not accept who the client says it is.</summary>
public class ZRAPIAuthenticationException(string? message) : ZRAPIFatalException(ERROR_CODE.AuthenticationError, message);
