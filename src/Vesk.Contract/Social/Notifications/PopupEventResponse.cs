namespace Vesk.Contract;

/// <summary>An event to announce when the map opens, if there is one.</summary>
public partial class PopupEventResponse : APIResponse
{
    [Key("has")] public bool HasEvent { get; set; }
    [Key("url")] public string? EventPageUrl { get; set; }
    [Key("key")] public Ulid EventKey { get; set; }
    [Key("banner")] public string? BannerUrl { get; set; }
    [Key("title")] public string? Title { get; set; }
    [Key("time")] public DateTime InfoTime { get; set; }
}
