namespace Vesk.Contract;

/// <summary>Where a user's pictures are stored.</summary>
public partial class UserThumbnailValue
{
    [Key("base")] public string? BaseUrl { get; set; }
    [Key("256x256")] public string? File256x256 { get; set; }
    [Key("128x256")] public string? File128x256 { get; set; }

    /// <summary>Null when the user has no picture of this size.</summary>
    public string? ImageUrl256x256 => string.IsNullOrEmpty(File256x256) ? null : BaseUrl + File256x256;
}
