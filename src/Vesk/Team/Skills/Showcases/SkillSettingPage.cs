namespace Vesk.Team;

/// <summary>The skills of somebody who has trained, as the screen shows them.</summary>
sealed class SkillSettingPage() : GamePage("SkillSettingFilled")
{
    protected override void Fill(Actor page)
    {
        var skills = SampleSkills.Of(POWER_TYPE.Blue);
        WorldManager.Instance!.UserInfomation.GameAdd.SetSpecialSkill(POWER_TYPE.Blue, skills[0].Id);
        SkillColumn.Build(POWER_TYPE.Blue, SpecialSkillSettingController.Look).On(page).Add(skills);
    }
}
