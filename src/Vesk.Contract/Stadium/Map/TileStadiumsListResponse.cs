/*
 * Sends the same tiles and flag as TileStadiumsList, plus an ExecuteKey and the call's outcome.
 */
namespace Vesk.Contract;

public partial class TileStadiumsListResponse : APIResponse
{
    [Key("exec_key")] public Ulid ExecuteKey { get; set; }
    [Key("diff_mode")] public bool DifferentialMode { get; set; }
    [Key("tiles")] public TileStadium[]? Tiles { get; set; }
}
