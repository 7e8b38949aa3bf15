/*
 * Carries the icon of a mission as a nullable string.
 */
namespace Vesk.Contract;

public partial class MissionResourceValue
{
    [Key("icon")] public string? Icon { get; set; }
}
