/*
 * Returns the areas where building is limited, as pairs of points.
 */
namespace Vesk.Contract;

public partial class StadiumBuildLimitAreaResponse : APIResponse
{
    [Key("list")] public StadiumBuildLimitValue[]? AreaList { get; set; }
}
