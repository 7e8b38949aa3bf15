namespace Vesk.Api.Rest;

/// <summary>The calls that lead to the realtime connection.</summary>
public static class Connection
{
    static IConnection Server => new ConnectionProxy(new Request());

    /// <summary>Asks whether this version may play, and where. From then on all calls go to the servers that the answer names.</summary>
    public static async Task<ConnectionSetupResponse> Setup()
    {
        var answer = await Server.Setup(Config.ClientVersion, Config.ClientType)
            ?? throw new ZRAPIException(ERROR_CODE.Error, "The set-up gave nothing.");
        if (answer.VersionError)
        {
            Log.Warn($"The server has no place for version {Config.ClientVersion}.");
            return answer;
        }
        Config.RestServer = answer.RestServerUrl ?? Config.RestServer;
        Config.WssrServer = answer.WssrServerUrl ?? Config.RestServer;
        return answer;
    }

    /// <summary>Introduces this device and its user, and remembers the keys that the server gives them.</summary>
    /// <param name="userKey">The empty key asks for a sign-in.</param>
    public static async Task<ConnectionStartResponse> Start(Ulid userKey)
    {
        var terminal = new ConnectionTerminal
        {
            TerminalKey = UserConfig.TerminalKey,
            ClientType = Config.ClientType,
            ClientLang = Terminal.ClientLang,
            ClientVersion = Config.ClientVersion
        };
        var answer = await Server.Start(terminal, userKey) ?? throw new ZRAPIException(ERROR_CODE.Error, "The start gave nothing.");
        if (answer.TerminalKey != default) UserConfig.TerminalKey = answer.TerminalKey;
        if (answer.UserDetail is { } user && user.Key != default) UserConfig.UserKey = user.Key;
        return answer;
    }

    /// <summary>Checks the notice board first, which answers even while the server is down.</summary>
    public static async Task<MaintenanceResponse?> CheckMaintenanceMode() =>
        await MaintenanceNotice.Read() is { } notice ? new() { Info = notice } : await Server.CheckMaintenanceMode();

    public static Task<TermsUrlValue?> GetTermsUrl() => Server.GetTermsUrl();

    public static Task<OptionsUrlValue?> GetOptionsUrl() => Server.GetOptionsUrl(UserConfig.TerminalKey);
}
