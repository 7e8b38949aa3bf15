/*
 * Carries an icon as a nullable string, for items, shop offers and the categories of both.
 */
namespace Vesk.Contract;

public partial class ItemResourceValue
{
    [Key("icon")] public string? Icon { get; set; }
}
