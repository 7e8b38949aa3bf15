namespace Vesk;

/// <summary>The special skill that somebody has in one colour, or that there is none.</summary>
public sealed class SpecialSkillSetter : Component
{
    public required POWER_TYPE PowerType { get; init; }
    public required AutoScrollText SkillText { get; init; }
    public required Image Rank { get; init; }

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
        Rank.Picture = skill == null ? null : Draw.Rank(skill.Ability);
        Rank.Actor.ActiveSelf = skill != null;
    }

    public void EmptySet() => Set(0);
}
