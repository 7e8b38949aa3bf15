/*
 * Passes clients' crash reports to the log, and can put a user's tutorial back to None.
 */
using Microsoft.Extensions.Logging;

namespace Vesk.Server;

sealed class OtherCall(Documents documents, ILogger<OtherCall> log) : IOther
{
    /// <summary>
    /// Counted in characters and applied to each text separately, so the five texts of a report
    /// come to at most 40000.
    /// </summary>
    const int LongestText = 8000;

    public async Task SendCrashReport(
        Ulid userKey,
        Ulid terminalKey,
        CLIENT_TYPE clientType,
        string clientVersion,
        string exception,
        string? exceptionMessage,
        string? exceptionStackTrace,
        string? otherMessage) =>
        documents.Afterwards(() => log.LogWarning(
            "Client {Version} of user {User} reports {Exception}: {Message}\n{Other}\n{Trace}",
            Cut(clientVersion),
            userKey,
            Cut(exception),
            Cut(exceptionMessage),
            Cut(otherMessage),
            Cut(exceptionStackTrace)));

    public async Task TestUserResetSetup(Ulid userKey)
    {
        if (!documents.Has<Profile>(userKey)) throw new CallFailure(ERROR_CODE.UserInvalid);
        documents.Edit<Profile>(userKey).Tutorial = TUTORIAL_STATE.None;
    }

    /// <summary>
    /// Null stays null, since comparing it gives false. A text of 8000 characters passes whole; one
    /// of 8001 loses its last.
    /// </summary>
    static string? Cut(string? text) => text?.Length > LongestText ? text[..LongestText] : text;
}
