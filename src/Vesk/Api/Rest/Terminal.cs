namespace Vesk.Api.Rest;

/// <summary>What the server stores about this device.</summary>
public static class Terminal
{
    static ITerminal Server => new TerminalProxy(new Request());

    internal static LANG_CODE ClientLang => UserConfig.ClientLang ?? SystemSetting.GetLangCode();

    /// <summary>Sends the language in which the server writes to this device: a new one, or the one that was chosen before.</summary>
    public static Task<bool> SetClientLang(LANG_CODE? clientLang = null)
    {
        if (clientLang != null) UserConfig.ClientLang = clientLang;
        return Server.SetClientLang(ClientLang, UserConfig.TerminalKey);
    }

    public static Task<bool> SetFirebasePushToken(string token) => Server.SetFirebasePushToken(token, UserConfig.TerminalKey);
}
