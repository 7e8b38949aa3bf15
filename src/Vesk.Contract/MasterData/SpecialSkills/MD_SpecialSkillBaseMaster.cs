/*
 * Holds one row of the SpecialSkillBase table: what a skill's colours have in common.
 * MD_SpecialSkillMaster finds it by dropping the low byte of its own id, so skill 0x1203 belongs
 * to base 0x12.
 */
namespace Vesk.Contract;

public partial class MD_SpecialSkillBaseMaster : IMasterDataInterface
{
    [Key("base_id")] public int SkillBaseId { get; set; }
    [Key("type")] public SPECIAL_SKILL_TYPE SkillType { get; set; }
    [Key("ability")] public ABILITY_ID Ability { get; set; }
    [Key("number")] public short Number { get; set; }
    [Key("pos_flg")] public SPECIAL_SKILL_POSITION_FLAG PositionFlag { get; set; }
    [Key("names")] public LanguageStringValue? Names { get; set; }
    [Key("descriptions")] public LanguageStringValue? Descriptions { get; set; }
    [Key("resource")] public SpecialSkillResourceValue? Resource { get; set; }
}
