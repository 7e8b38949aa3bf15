/*
 * Groups map tiles under a flag that marks the list as differential.
 */
namespace Vesk.Contract;

public partial class TileStadiumsList
{
    [Key("diff_mode")] public bool DifferentialMode { get; set; }
    [Key("tiles")] public TileStadium[]? Tiles { get; set; }
}
