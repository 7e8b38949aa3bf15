namespace Vesk;

/// <summary>
/// How this client reaches the game server. The program fills in the settings before the game starts; the servers' addresses
/// come anew with each connection.
/// </summary>
public static class Config
{
    /// <summary>Where every start of the game begins, such as "http://127.0.0.1:5000".</summary>
    public static string RestOrigin { get; set; } = "";

    /// <summary>Where the program has a server of its own: ends when it runs. One that could not start is tried again.</summary>
    public static Func<Task>? OwnServer { get; set; }

    /// <summary>It could not start, since it isn't allowed to change its files.</summary>
    public static bool LacksRights { get; set; }

    /// <summary>Signs the REST calls; the server has the same one.</summary>
    public static string RestSecret { get; set; } = "";

    public static string ClientVersion { get; set; } = "73.5";

    /// <summary>A host that tells of maintenance while the server itself is away. Empty if there is none.</summary>
    public static string MaintenanceCDN { get; set; } = "";

    /// <summary>For developers: who plays as long as nobody has signed in here. Empty if nobody does.</summary>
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

    /// <summary>How many ticks the server's clock is ahead. Each new measurement counts for a half, all before it for the other.</summary>
    public static long DelayTick
    {
        get;
        internal set => field = (field + value) / 2;
    }

    /// <summary>Back to the origin, as at the start of the program.</summary>
    internal static void ForgetServers() => (RestServer, WssrServer) = ("", "");
}
