namespace Vesk.Contract;

/// <summary>
/// Who uses this terminal: an unknown user must sign in, a new one goes through the tutorial,
/// any other receives the access token of the realtime connection.
/// </summary>
public partial class ConnectionStartResponse
{
    [Key("term_key")] public Ulid TerminalKey { get; set; }
    [Key("is_need_login")] public bool IsNeedLogin { get; set; }
    [Key("is_need_setup")] public bool IsNeedSetup { get; set; }
    [Key("user_detail")] public UserDetail? UserDetail { get; set; }
    [Key("token")] public Ulid AccessToken { get; set; }
    [Key("login_urls")] public LoginUrlInfo[]? LoginUrlInfoList { get; set; }
}
