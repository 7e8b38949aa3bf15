namespace Vesk.Team;

/// <summary>A special skill and how far the user has learned it.</summary>
sealed record SkillData(POWER_TYPE PowerType, ABILITY_ID Rank, MD_SpecialSkillBaseMaster BaseMaster, SpecialSkillTrainingStatusValue Training)
{
    public int Id => Training.SpecialSkillId;
    public bool IsLearned => Training.Status == CAN_TRAINING_STATUS.Learned;

    /// <summary>Learned, or on the way.</summary>
    public bool IsBegun => IsLearned || Training.TrainingPoint > 0;

    /// <summary>The user's footballer plays with it.</summary>
    public bool IsEquipped => IsLearned && Id == WorldManager.Instance!.UserInfomation.GameAdd.GetSpecialSkill(PowerType);

    /// <summary>How much of it is learned, from 0 to 1.</summary>
    public float Share => IsLearned ? 1 : Math.Clamp(Training.TrainingPoint / MathF.Max(1, Training.NeedTrainingPoint), 0, 1);

    /// <summary>As the server lists them, from the lowest rank to the highest. What the tables don't know is left out.</summary>
    public static IEnumerable<SkillData> Of(SpecialSkillTrainingListResult trainings) =>
        (trainings.RankList ?? []).Where(rank => rank.Rank is >= ABILITY_ID.D and <= ABILITY_ID.MAX).SelectMany(rank => (IEnumerable<SkillData?>)
        [
            .. (rank.RedSkills ?? []).Select(training => Of(POWER_TYPE.Red, rank.Rank, training)),
            .. (rank.BlueSkills ?? []).Select(training => Of(POWER_TYPE.Blue, rank.Rank, training)),
            .. (rank.YellowSkills ?? []).Select(training => Of(POWER_TYPE.Yellow, rank.Rank, training))
        ]).OfType<SkillData>();

    static SkillData? Of(POWER_TYPE power, ABILITY_ID rank, SpecialSkillTrainingStatusValue training)
    {
        var tables = MasterDataManager.Instance!;
        return tables.GetSpecialSkillMaster(training.SpecialSkillId) is { } master && tables.GetSpecialSkillBaseMaster(master.SkillBaseId) is { } skill
            ? new(power, rank, skill, training)
            : null;
    }
}
