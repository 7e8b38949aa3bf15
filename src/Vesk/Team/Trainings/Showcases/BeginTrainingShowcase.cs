/*
 * Shows the question asked before a skill training, for the last of the red samples that has
 * prerequisites, with a limit of 8 candies and each stepper at 2.
 */
namespace Vesk.Team;

/// <summary>What is asked before a skill is trained.</summary>
sealed class BeginTrainingShowcase() : GameShowcase("SkillTrainingBegin")
{
    protected override void Fill(Actor page)
    {
        var skills = SampleSkills.Of(POWER_TYPE.Red);
        var stage = DialogStage.Build("Dialogs");
        page.Scene!.Add(stage.Actor);
        stage.AskForTraining(skills.Last(skill => skill.Training.Prerequisites is { Length: > 0 }), skills, 8).Forget();
        foreach (var candies in stage.Actor.AllInChildren<Stepper>()) candies.Value = 2;
    }
}
