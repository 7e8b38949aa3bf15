/*
 * Carries a special skill's icons, one for each of three colours, and its motion, as nullable
 * strings.
 */
namespace Vesk.Contract;

public partial class SpecialSkillResourceValue
{
    [Key("red")] public string? RedIcon { get; set; }
    [Key("blue")] public string? BlueIcon { get; set; }
    [Key("yellow")] public string? YellowIcon { get; set; }
    [Key("motion")] public string? Motion { get; set; }
}
