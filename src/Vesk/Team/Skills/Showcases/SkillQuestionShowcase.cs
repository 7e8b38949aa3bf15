/*
 * Asks the replacement question on a dialog stage in the page's scene, from the last sample skill
 * to the second.
 */
namespace Vesk.Team;

/// <summary>The question before a skill is changed.</summary>
sealed class SkillQuestionShowcase() : GameShowcase("SkillQuestion")
{
    protected override void Fill(Actor page)
    {
        var skills = SampleSkills.Of(POWER_TYPE.Blue);
        var stage = DialogStage.Build("Dialogs");
        page.Scene!.Add(stage.Actor);
        stage.AskForSkill(skills[^1], skills[1]).Forget();
    }
}
