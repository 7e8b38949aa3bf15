namespace Vesk.Api;

/// <content>Events for developers. The game itself checks the manager's state.</content>
public sealed partial class ZRConnectionManager
{
    /// <summary>Raised for the main states of the connection, not for those in between.</summary>
    public event Action<API_CONNECTION_STATUS>? GlobalStatusChangedEvent;

    /// <summary>Connecting to the server has failed.</summary>
    public event Action<Exception>? GlobalExceptionEvent;

    /// <summary>The user is in. The game itself uses this, too.</summary>
    public event Action<UserDetail>? GlobalUserLoginEvent;

    public event Action? GlobalNeedUserLoginEvent;

    public event Action<UserDetail>? GlobalNeedUserSetupEvent;

    public event Action<VERSION_STATUS>? GlobalVersionUpEvent;

    public event Action? GlobalMaintenanceEvent;

    /// <summary>A call got no answer; the value counts its attempts.</summary>
    public event Action<int>? GlobalConnectionErrorEvent;
}
