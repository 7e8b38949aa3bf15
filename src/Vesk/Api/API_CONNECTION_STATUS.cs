namespace Vesk.Api;

/// <summary>How far the client has got with connecting. Screens check it each frame.</summary>
public enum API_CONNECTION_STATUS
{
    None = 0,
    _SetupStart = 1,

    /// <summary>The user has to be introduced to the server: at first, after the sign-in, and after the tutorial.</summary>
    NeedAuth = 2,

    /// <summary>Also lasts while the user signs in.</summary>
    _AuthStart = 3,

    Authorized = 4,
    NeedTutorial = 5,
    _TutorialStart = 6,
    TutorialEnded = 7,
    _ConnectionStart = 8,
    Connected = 9,

    /// <summary>The connection is lost and won't come back by itself.</summary>
    Disconnected = 10,

    NeedRestart = 11,

    /// <summary>Nothing has begun, or the server wants a newer client.</summary>
    Ended = 12
}
