/*
 * Answers with the item and number that a special skill training needs; null is allowed.
 */
namespace Vesk.Contract;

public partial class CheckSpecialSkillTrainingResponse : APIResponse
{
    [Key("need_item")] public ItemNumberValue? NeedItem { get; set; }
}
