namespace Vesk.Contract;

public partial class SendNiceResponse : APIResponse
{
    /// <summary>Likes that the other user has received in all.</summary>
    [Key("nice")] public long TotalNice { get; set; }

    /// <summary>Likes that the sender may still send.</summary>
    [Key("remain")] public int RemainNice { get; set; }

    [Key("max")] public int MaxCount { get; set; }
}
