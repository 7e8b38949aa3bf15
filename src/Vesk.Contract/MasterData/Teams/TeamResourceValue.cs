/*
 * Carries an icon as a nullable string for areas, countries and leagues.
 */
namespace Vesk.Contract;

public partial class TeamResourceValue
{
    [Key("icon")] public string? Icon { get; set; }
}
