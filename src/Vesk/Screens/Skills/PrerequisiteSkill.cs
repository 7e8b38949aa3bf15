namespace Vesk;

/// <summary>A skill that has to be learned before another one.</summary>
public sealed class PrerequisiteSkill : Component
{
    public required Image SkillIcon { get; init; }
    public required AutoScrollText SkillName { get; init; }
    public required Image CheckMark { get; init; }

    /// <param name="share">How much of it is learned, from 0 to 1.</param>
    public void Setup(POWER_TYPE powerType, MD_SpecialSkillBaseMaster skill, float share)
    {
        var isLearned = share >= 1;
        SkillIcon.Picture = Draw.Skill(skill.SkillType, powerType, skill.Ability, share, isLearned ? SkillState.Learned : SkillState.Learning, mark: false);
        SkillName.Text = skill.Names.ToLString();
        SkillName.ScrollStart();
        CheckMark.Picture = Draw.Tick(isLearned ? TickState.Learned : TickState.NotYet);
    }
}
