namespace Vesk.Api.Rest;

public static class Other
{
    static IOther Server => new OtherProxy(new Request());

    /// <summary>Tells the developers what went wrong. Never throws.</summary>
    /// <param name="limit">The maximum length of each text.</param>
    public static async Task SendCrashReport(Exception exception, string? otherMessage, int limit)
    {
        try
        {
            await Server.SendCrashReport(
                UserConfig.UserKey, UserConfig.TerminalKey, Config.ClientType, Config.ClientVersion,
                exception.GetType().FullName!, Cut(exception.Message), Cut(exception.StackTrace), Cut(otherMessage));
        }
        catch (Exception e)
        {
            Kiln.Log.Info($"A crash report got lost: {e.Message}");
        }

        string? Cut(string? text) => text?.Length > limit ? text[..limit] : text;
    }

    /// <summary>Sends a user back to the start of the tutorial.</summary>
    public static Task TestUserResetSetup(Ulid userKey) => Server.TestUserResetSetup(userKey);
}
