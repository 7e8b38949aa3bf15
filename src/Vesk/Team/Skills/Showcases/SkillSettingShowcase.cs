namespace Vesk.Team;

/// <summary>The skills of somebody who has trained, as the screen shows them.</summary>
sealed class SkillSettingShowcase() : GameShowcase("SkillSettingFilled")
{
    protected override void Fill(Actor page)
    {
        var skills = SampleSkills.Of(POWER_TYPE.Blue);
        WorldManager.Instance!.UserInfomation.GameAdd.SetSpecialSkill(POWER_TYPE.Blue, skills[0].Id);
        OwnSkills.Build(POWER_TYPE.Blue).On(page).Add(skills);
    }
}
