namespace Vesk.Contract;

/// <summary>A special skill in one colour. Its id joins the skill and, in the low byte, the colour.</summary>
public partial class MD_SpecialSkillMaster : IMasterDataInterface
{
    [Key("skill_id")] public int SkillId { get; set; }
    [Key("skill_flag")] public SPECIAL_SKILL_FLAG SkillFlag { get; set; }
    [Key("prerequisites")] public int[]? Prerequisites { get; set; }

    public int SkillBaseId => SkillId >> 8;

    public POWER_TYPE Power => (POWER_TYPE)(SkillId & 0xFF);
}
