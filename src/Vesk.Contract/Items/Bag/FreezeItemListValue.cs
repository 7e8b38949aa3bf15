/*
 * Groups frozen item effects under one key; GameSessionStartRequest also takes a freeze key.
 */
namespace Vesk.Contract;

public partial class FreezeItemListValue
{
    [Key("key")] public Ulid FreezeKey { get; set; }
    [Key("list")] public FreezeItemValue[]? FreezeItemList { get; set; }
}
