namespace Vesk.Server;

/// <summary>
/// Thrown when the rules don't allow what a user asked for, from anywhere in a call: none of its changes are kept, and the
/// record in the answer gives the reason.
/// </summary>
sealed class Refusal(ERROR_CODE reason) : Exception(reason.ToString())
{
    public ERROR_CODE Reason { get; } = reason;
}
