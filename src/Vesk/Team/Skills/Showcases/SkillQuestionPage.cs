/*
 * Asks the skill question on a dialog stage in the page's scene, from the last skill in the tables
 * to the third.
 */
namespace Vesk.Team;

/// <summary>The question before a skill is changed.</summary>
sealed class SkillQuestionPage() : GamePage("SkillQuestion")
{
    protected override void Fill(Actor page)
    {
        // One skill is kept per base master; index 2 below needs at least three.
        var skills = MasterDataManager.Instance!.SpecialSkillMasterList
            .Select(skill => SkillData.Of(POWER_TYPE.Blue, new() { SpecialSkillId = skill.SkillId, Status = CAN_TRAINING_STATUS.Learned })!).DistinctBy(skill => skill.BaseMaster).ToArray();
        var stage = DialogStage.Build("Dialogs");
        page.Scene!.Add(stage.Actor);
        stage.AskForSkill(skills[^1], skills[2]).Forget();
    }
}
