namespace Vesk.Server;

/// <summary>The call can't be answered at all, and its client must start anew.</summary>
sealed class CallFailure(ERROR_CODE error) : Exception(error.ToString())
{
    public ERROR_CODE Error { get; } = error;
}
