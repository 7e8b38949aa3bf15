/*
 * Makes skills of one colour straight from the master tables, with invented training progress, so
 * that a screen can be filled without asking the server.
 */
namespace Vesk.Team;

static class SampleSkills
{
    /// <summary>All of one colour, every third still in training.</summary>
    public static IReadOnlyList<SkillData> Of(POWER_TYPE power)
    {
        var tables = MasterDataManager.Instance!;
        return
        [
            .. tables.SpecialSkillMasterList.Where(skill => skill.Power == power).Select((skill, i) =>
            {
                var master = tables.GetSpecialSkillBaseMaster(skill.SkillBaseId)!;
                // The index counts within this colour: skills 0 and 1 are learned, skill 2 is in
                // training at 60 of 100 points, then it repeats.
                var status = i % 3 == 2 ? CAN_TRAINING_STATUS.Ok : CAN_TRAINING_STATUS.Learned;
                return new SkillData(power, master.Ability, master,
                    new() { SpecialSkillId = skill.SkillId, Prerequisites = skill.Prerequisites, Status = status, TrainingPoint = 60, NeedTrainingPoint = 100, TicketId = 10007 + (int)power, TicketNumber = 6 });
            })
        ];
    }
}
