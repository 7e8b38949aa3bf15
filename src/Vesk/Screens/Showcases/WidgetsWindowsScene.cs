/*
 * Chains a skill window, an award and two dialogs through callbacks, so that each appears when the
 * one before it is finished. Build wires the whole chain first and opens just the skill window, as
 * its last step.
 */
using Vesk.Town;

namespace Vesk;

/// <summary>A skill that was learned; closing it shows an award, then a present and a full bag.</summary>
public sealed class WidgetsWindowsScene : ShowcasePage
{
    public override string Name => "WidgetsWindows";

    protected override void Build(Actor page)
    {
        var stage = page.Add(new DialogStage());
        var award = Ui.GetAwardUi().On(page);
        var skill = Ui.TrainingAcquireWindow().On(page);

        award.Page.CloseButton.OnReactionComplete = _ =>
        {
            award.Close();
            stage.Run(async () =>
            {
                // Awaiting each question keeps the dialogs apart: the full bag waits for the
                // present's answer, and the stage closes after both.
                await stage.Ask(true, answer => Ui.OneReceive(new(PRESENT_TYPE.FreeCoin, 0, 500), answer));
                await stage.Ask(true, answer => Ui.LackOfSpace(ExtensionType.Bag, isAll: false, answer));
                await stage.Close();
            });
        };
        skill.Initialize(() => award.Open(new() { Rank = EMBLEM_RANK.Rank4, Name = new() { EN = "Giant Killer" } }));
        skill.Setup(POWER_TYPE.Red, GameData.Installed.Read<MD_SpecialSkillBaseMaster[]>("master/specialSkillBase.json")[0]);
        skill.Open();
    }
}
