namespace Vesk;

/// <summary>The HTTP connections, for everything but the hub.</summary>
static class Web
{
    /// <summary>Shared, to reuse connections.</summary>
    public static HttpClient Http { get; private set; } = Open();

    /// <summary>Replaces a client that got no answer: all its open connections may have died silently, so later calls get new ones.</summary>
    public static void Leave(HttpClient silent)
    {
        if (Http == silent) Http = Open();
    }

    static HttpClient Open() => new(new SocketsHttpHandler
    {
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        MaxConnectionsPerServer = 3,
        Proxy = new OutsideProxy(),
        CookieContainer = SystemSetting.WebCookies
    })
    {
        Timeout = TimeSpan.FromSeconds(10),
        MaxResponseContentBufferSize = 64 * 1024 * 1024
    };
}
