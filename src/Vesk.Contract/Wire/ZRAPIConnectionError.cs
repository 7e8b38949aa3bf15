namespace Vesk.Contract;

/// <summary>The server could not be reached.</summary>
public class ZRAPIConnectionError(string? message, Exception? inner) : ZRAPIException(ERROR_CODE.ConnectionError, message, inner);
