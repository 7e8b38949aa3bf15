namespace Vesk;

/// <summary>The special skill that somebody has in one colour, or that there is none.</summary>
public sealed class SpecialSkillSetter : Component
{
    /// <summary>Where the texts begin and end.</summary>
    public const float Left = 94, Right = 104;

    public required POWER_TYPE PowerType { get; init; }
    public required AutoScrollText SkillText { get; init; }
    public required Image Rank { get; init; }

    /// <summary>Whether it attacks or defends.</summary>
    public required Label Kind { get; init; }

    /// <summary>An id that the tables lack counts as none.</summary>
    public void Set(int skillMasterId)
    {
        var tables = MasterDataManager.Instance;
        Show(tables?.GetSpecialSkillMaster(skillMasterId) is { } master ? tables.GetSpecialSkillBaseMaster(master.SkillBaseId) : null);
    }

    public void Show(MD_SpecialSkillBaseMaster? skill)
    {
        SkillText.Text = skill?.Names.ToLString() ?? GameText.GetText("Word_SpecialSkillNone");
        SkillText.ScrollStart();
        Kind.Text = skill == null ? "" : GameText.GetText(skill.SkillType switch
        {
            < SPECIAL_SKILL_TYPE.DefenseType => "Label_Result_Attack",
            < SPECIAL_SKILL_TYPE.GoalKeeperType => "Label_Result_Defence",
            _ => "Label_PositionName_GK"
        });
        SkillText.Rect.OffsetMin = SkillText.Rect.OffsetMin with { Y = skill == null ? 0 : 30 };
        Rank.Picture = skill == null ? null : Draw.Rank(skill.Ability);
        Rank.Actor.ActiveSelf = skill != null;
    }

    public void EmptySet() => Set(0);
}
