namespace Vesk.Contract;

/// <summary>An item whose effect is in force.</summary>
public partial class ValidUseItem
{
    [Key("id")] public int ItemId { get; set; }
    [Key("use")] public DateTime UseTime { get; set; }
    [Key("expire")] public DateTime ExpireTime { get; set; }
}
