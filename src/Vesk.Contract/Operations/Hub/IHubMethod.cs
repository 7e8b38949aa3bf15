namespace Vesk.Contract;

/// <summary>
/// What a client can ask of the game server over the realtime connection. Keys of the user himself
/// are left out: the connection tells who asks.
/// </summary>
[OperationGroup]
public partial interface IHubMethod
{
    /// <summary>Answers at once; the first call on every new connection.</summary>
    Task CheckWssrConnection();
}
