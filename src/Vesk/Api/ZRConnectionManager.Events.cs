namespace Vesk.Api;

/// <content>What developers can listen to. The game itself looks at the manager's state.</content>
public sealed partial class ZRConnectionManager
{
    /// <summary>Tells where the connection has arrived, but not what goes on in between.</summary>
    public event Action<API_CONNECTION_STATUS>? GlobalStatusChangedEvent;

    /// <summary>The way to the server has ended in a failure.</summary>
    public event Action<Exception>? GlobalExceptionEvent;

    /// <summary>The user is in. The game learns it here.</summary>
    public event Action<UserDetail>? GlobalUserLoginEvent;

    public event Action? GlobalNeedUserLoginEvent;

    public event Action<UserDetail>? GlobalNeedUserSetupEvent;

    public event Action<VERSION_STATUS>? GlobalVersionUpEvent;

    public event Action? GlobalMaintenanceEvent;

    /// <summary>A call got no answer, so many times by now.</summary>
    public event Action<int>? GlobalConnectionErrorEvent;
}
