namespace Vesk.Contract;

/// <summary>The page that invites friends through social networks.</summary>
public partial class SnsInvitationUrlValue : APIResponse
{
    [Key("web_url")] public string? WebPageUrl { get; set; }

    public string? GetUrl() => WebPageUrl;
}
