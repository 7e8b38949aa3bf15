namespace Vesk.Contract;

/// <summary>The page on which to sign in through one service.</summary>
public partial class LoginUrlInfo
{
    [Key("login_type")] public LOGIN_TYPE LoginType { get; set; }
    [Key("url")] public string? Url { get; set; }
}
