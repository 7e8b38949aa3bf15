namespace Vesk;

/// <summary>The way to everything outside but the hub.</summary>
static class Web
{
    /// <summary>All share its connections.</summary>
    public static HttpClient Http { get; private set; } = Open();

    /// <summary>Where one call got no answer, all open connections may have gone dead without a word. So the next calls have new ones.</summary>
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
