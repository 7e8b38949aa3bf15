namespace Vesk.Contract;

/// <summary>Whether this client version may connect, and where to.</summary>
public partial class ConnectionSetupResponse
{
    [Key("error")] public bool VersionError { get; set; }
    [Key("rest_url")] public string? RestServerUrl { get; set; }
    [Key("wssr_url")] public string? WssrServerUrl { get; set; }
    [Key("irregular")] public bool IsIrregular { get; set; }
    [Key("ver_status")] public VERSION_STATUS VersionStatus { get; set; }
}
