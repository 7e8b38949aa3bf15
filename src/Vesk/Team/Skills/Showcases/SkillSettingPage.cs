namespace Vesk.Team;

/// <summary>The skills of somebody who has trained, as the screen shows them.</summary>
sealed class SkillSettingPage() : GamePage("SkillSettingFilled")
{
    protected override void Fill(Actor page)
    {
        var column = SkillColumn.Build(POWER_TYPE.Blue).On(page);
        var skills = MasterDataManager.Instance!.SpecialSkillMasterList.Where(skill => (skill.SkillId & 0xFF) == (int)POWER_TYPE.Blue).ToArray();
        for (var i = 0; i < skills.Length; i++)
        {
            var master = MasterDataManager.Instance.GetSpecialSkillBaseMaster(skills[i].SkillBaseId)!;
            var status = i % 3 == 2 ? CAN_TRAINING_STATUS.Ok : CAN_TRAINING_STATUS.Learned;
            column.Add(master.Ability, [new() { SpecialSkillId = skills[i].SkillId, Status = status, TrainingPoint = 60, NeedTrainingPoint = 100 }]);
        }
        WorldManager.Instance!.UserInfomation.GameAdd.SetSpecialSkill(POWER_TYPE.Blue, skills[0].SkillId);
        column.Reload();
    }
}
