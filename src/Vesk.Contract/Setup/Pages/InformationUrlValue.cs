namespace Vesk.Contract;

/// <summary>The pages with news of the game.</summary>
public partial class InformationUrlValue : APIResponse
{
    [Key("web_url")] public string? WebPageUrl { get; set; }

    public string GetEventListUrl() => PageUrl.Append(WebPageUrl, "EventList");

    public string GetUpdateListUrl() => PageUrl.Append(WebPageUrl, "UpdateList");
}
