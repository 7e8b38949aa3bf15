namespace Vesk.Contract;

/// <summary>The rows of one master table: their count as an integer, then the rows back to back.</summary>
public partial class MasterDataList
{
    [Key("ver")] public long Version { get; set; }
    [Key("masters")] public byte[]? Masters { get; set; }
}
