/*
 * Answers with the item and number that a position training needs; null is allowed.
 */
namespace Vesk.Contract;

public partial class CheckPositionTrainingResponse : APIResponse
{
    [Key("need_item")] public ItemNumberValue? NeedItem { get; set; }
}
