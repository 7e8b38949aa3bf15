namespace Vesk.Server;

/// <summary>
/// The rules don't allow what a user asked for. Thrown from anywhere in a call: nothing that the call changed is kept,
/// and the answer's record tells the reason.
/// </summary>
sealed class Refusal(ERROR_CODE reason) : Exception(reason.ToString())
{
    public ERROR_CODE Reason { get; } = reason;
}
