namespace Vesk.Contract;

/// <summary>The access token is not valid any more.</summary>
public class ZRAPIAccessTokenException(string? message) : ZRAPIFatalException(ERROR_CODE.AccessTokenError, message);
