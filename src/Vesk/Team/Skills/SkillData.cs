namespace Vesk.Team;

/// <summary>A special skill that the user has learned or begun to learn.</summary>
sealed record SkillData(POWER_TYPE PowerType, MD_SpecialSkillBaseMaster BaseMaster, SpecialSkillTrainingStatusValue Training)
{
    public int Id => Training.SpecialSkillId;
    public bool IsLearned => Training.Status == CAN_TRAINING_STATUS.Learned;

    /// <summary>How much of it is learned, from 0 to 1.</summary>
    public float Share => IsLearned ? 1 : Training.TrainingPoint / MathF.Max(1, Training.NeedTrainingPoint);

    /// <summary>None if he hasn't begun, or if the tables don't know the skill.</summary>
    public static SkillData? Of(POWER_TYPE power, SpecialSkillTrainingStatusValue training)
    {
        if (training.Status != CAN_TRAINING_STATUS.Learned && training.TrainingPoint == 0) return null;
        var tables = MasterDataManager.Instance!;
        return tables.GetSpecialSkillMaster(training.SpecialSkillId) is { } master && tables.GetSpecialSkillBaseMaster(master.SkillBaseId) is { } skill
            ? new(power, skill, training)
            : null;
    }
}
