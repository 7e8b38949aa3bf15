namespace Vesk.App;

/// <summary>Whether a developer start goes on by itself.</summary>
public sealed class ThumbnailStart
{
    public bool start_flg { get; set; }
}
