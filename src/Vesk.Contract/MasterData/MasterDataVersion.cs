namespace Vesk.Contract;

/// <summary>The current version of one master table and the number of its rows.</summary>
public partial class MasterDataVersion
{
    [Key("type")] public MASTER_DATA_TYPE Type { get; set; }
    [Key("ver")] public long Version { get; set; }
    [Key("cnt")] public int Count { get; set; }
}
