namespace Vesk.Contract;

/// <summary>An item effect frozen for a duel, its times in ticks.</summary>
public partial class FreezeItemValue
{
    [Key("key")] public Ulid UseItemKey { get; set; }
    [Key("id")] public int ItemId { get; set; }
    [Key("long")] public long UseTick { get; set; }
    [Key("lobg")] public long ExpireTick { get; set; }
}
