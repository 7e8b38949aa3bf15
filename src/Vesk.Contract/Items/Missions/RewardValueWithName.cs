/*
 * Adds a nullable name to RewardValue and is the base of RewardBonusWithName.
 */
namespace Vesk.Contract;

public partial class RewardValueWithName : RewardValue
{
    [Key("name")] public LanguageStringValue? Name { get; set; }
}
