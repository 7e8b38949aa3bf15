/*
 * Lists bonus and skill dialogs as samples for DialogsScene, each kind twice with different
 * contents.
 */
namespace Vesk;

/// <summary>What is won or learned.</summary>
public sealed class DialogsRewardScene : DialogsScene
{
    public override string Name => "DialogsReward";

    /// <summary>
    /// The kinds alternate: bonuses take places 0 and 2, skills 1 and 3. The second skill has a
    /// much longer name and description than the first, so both extremes of the layout can be
    /// compared.
    /// </summary>
    protected override IEnumerable<Action<Dialogs>> Samples =>
    [
        dialogs => dialogs.OpenCheckinBonusMessageDialog(Candy.Name, Candy.Picture),
        dialogs => dialogs.OpenSpecialSkillDetailDialog(
            Draw.Skill(SPECIAL_SKILL_TYPE.Shoot, POWER_TYPE.Red, ABILITY_ID.C, 0.7f), ABILITY_ID.C, "Hammerschlag", "Ein Schuss, der noch im Tor weiterfliegt.", Ok),
        dialogs => dialogs.OpenCheckinBonusMessageDialog("ゴールドコイン 50枚", Draw.Coin(paid: true)),
        dialogs => dialogs.OpenSpecialSkillDetailDialog(Draw.Skill(SPECIAL_SKILL_TYPE.Keeper, POWER_TYPE.Blue, ABILITY_ID.SS, 1), ABILITY_ID.SS, "Die Wand von Oberhausen-Sterkrade", "Kein Ball kommt vorbei, solange die Fans singen und der Rasen trocken bleibt.", Ok)
    ];
}
