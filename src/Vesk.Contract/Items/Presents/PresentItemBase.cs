namespace Vesk.Contract;

/// <summary>What a present gives.</summary>
public partial class PresentItemBase
{
    [Key("type")] public PRESENT_TYPE Type { get; set; }
    [Key("id")] public long Id { get; set; }
    [Key("number")] public int Number { get; set; }

    /// <summary>A nested record in plain MessagePack; which one depends on the type.</summary>
    [Key("value")] public byte[]? Value { get; set; }
}
