namespace Vesk;

/// <summary>The special skill that a footballer has in each colour; null where there is none.</summary>
public sealed record SpecialParameter(MD_SpecialSkillBaseMaster? Red = null, MD_SpecialSkillBaseMaster? Blue = null, MD_SpecialSkillBaseMaster? Yellow = null)
{
    public MD_SpecialSkillBaseMaster? Of(POWER_TYPE energyType) => energyType switch
    {
        POWER_TYPE.Red => Red,
        POWER_TYPE.Blue => Blue,
        POWER_TYPE.Yellow => Yellow,
        _ => null
    };

    /// <summary>Whether the skill of that colour helps a field player of that side.</summary>
    public bool HaveSpecialSkillFD(GAME_OFFENSIVE_MODE playSide, POWER_TYPE energyType) => (playSide, Of(energyType)?.SkillType) is
        (GAME_OFFENSIVE_MODE.Offence, SPECIAL_SKILL_TYPE.Shoot or SPECIAL_SKILL_TYPE.Dribble or SPECIAL_SKILL_TYPE.Past or SPECIAL_SKILL_TYPE.Pass) or
        (GAME_OFFENSIVE_MODE.Deffence, SPECIAL_SKILL_TYPE.Tackle or SPECIAL_SKILL_TYPE.Block or SPECIAL_SKILL_TYPE.Charge or SPECIAL_SKILL_TYPE.Defense);

    /// <summary>Whether it helps the goalkeeper, who only defends.</summary>
    public bool HaveSpecialSkillGK(GAME_OFFENSIVE_MODE playSide, POWER_TYPE energyType) =>
        playSide == GAME_OFFENSIVE_MODE.Deffence && Of(energyType)?.SkillType == SPECIAL_SKILL_TYPE.Keeper;
}
