namespace Vesk.Contract;

/// <summary>
/// What a client can ask of the game server over the realtime connection. The user's own key is never passed: the
/// connection identifies them.
/// </summary>
[OperationGroup]
public partial interface IHubMethod
{
    /// <summary>Returns at once; the first call on every new connection.</summary>
    Task CheckWssrConnection();
}
