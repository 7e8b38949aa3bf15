namespace Vesk.Contract;

/// <summary>The server of the pages with the terms of use.</summary>
public partial class TermsUrlValue : APIResponse
{
    [Key("web_url")] public string? WebServerUrl { get; set; }
}
