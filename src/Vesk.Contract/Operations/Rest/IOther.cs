namespace Vesk.Contract;

[OperationGroup("other")]
public interface IOther
{
    [Operation("send_crash_report")]
    Task SendCrashReport(
        Ulid userKey,
        Ulid terminalKey,
        CLIENT_TYPE clientType,
        string clientVersion,
        string exception,
        string? exceptionMessage,
        string? exceptionStackTrace,
        string? otherMessage);

    /// <summary>Sends a user back to the start of the tutorial. For developers.</summary>
    [Operation("test_user_reset_setup")]
    Task TestUserResetSetup(Ulid userKey);
}
