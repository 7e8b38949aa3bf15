namespace Vesk;

/// <summary>
/// How this client reaches the game server. The program fills in the settings before the game starts; the servers' addresses are
/// updated with each connection.
/// </summary>
public static class Config
{
    /// <summary>The address that every start of the game begins with, such as "http://127.0.0.1:5000".</summary>
    public static string RestOrigin { get; set; } = "";

    /// <summary>Set if the program has a server of its own: completes when that is running, and retries a failed start.</summary>
    public static Func<Task>? OwnServer { get; set; }

    /// <summary>The server could not start because it isn't allowed to change its files.</summary>
    public static bool LacksRights { get; set; }

    /// <summary>The key that signs REST calls; the server has the same.</summary>
    public static string RestSecret { get; set; } = "";

    public static string ClientVersion { get; set; } = "73.5";

    /// <summary>A host that announces maintenance while the server itself is down. Empty if there is none.</summary>
    public static string MaintenanceCDN { get; set; } = "";

    /// <summary>For developers: who plays until somebody has signed in here. Empty for nobody.</summary>
    public static Ulid LocalUserKey { get; set; }

    /// <summary>For developers: the user whom all developers follow. Empty if there is none.</summary>
    public static Ulid TestOtherPlayerUserKey { get; set; }

    public static CLIENT_TYPE ClientType => CLIENT_TYPE.None;

    public static string RestServer
    {
        get => field.Length > 0 ? field : RestOrigin;
        internal set;
    } = "";

    public static string WssrServer { get; internal set; } = "";

    /// <summary>How many ticks the server's clock is ahead. Each new measurement counts for one half, all earlier ones for the other.</summary>
    public static long DelayTick
    {
        get;
        internal set => field = (field + value) / 2;
    }

    /// <summary>Returns to the origin, as at the start of the program.</summary>
    internal static void ForgetServers() => (RestServer, WssrServer) = ("", "");
}
