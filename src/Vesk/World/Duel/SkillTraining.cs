namespace Vesk;

/// <summary>A training that the server has begun.</summary>
/// <param name="Key">Ends the training, once.</param>
/// <param name="BeforePoint">What the user had reached before.</param>
public sealed record SkillTraining(Ulid Key, POWER_TYPE PowerType, MD_SpecialSkillBaseMaster Skill, int BeforePoint)
{
    /// <summary>Motivation candies eaten for it.</summary>
    public int UseCandyCount { get; init; }

    public int StadiumLevel { get; init; } = 1;

    /// <summary>How each attempt went: one when stacking, three when throwing.</summary>
    public TIMING_TYPE[] ResultTypes { get; set; } = [];

    /// <summary>Null until the training is over. Afterwards the training screen shows what it brought.</summary>
    public EndSpecialSkillTrainingResponse? Response { get; set; }

    /// <summary>Whether it is learned and already in use, as the first of its colour.</summary>
    public bool IsInUse => Response?.UserDuelParameter?.SpecialSkills?.FirstOrDefault(skill => skill.Type == PowerType) is { } used
        && MasterDataManager.Instance?.GetSpecialSkillMaster(used.Id)?.SkillBaseId == Skill.SkillBaseId;
}
