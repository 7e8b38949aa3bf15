/*
 * Holds the items whose effects are in force, each with its use and expiry time.
 */
namespace Vesk.Contract;

public partial class MapMenuValidUseItemsValue
{
    [Key("using")] public ValidUseItem[]? UsingItems { get; set; }
}
