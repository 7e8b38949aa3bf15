/*
 * Ties an index to a list of player ids, which may be null.
 */
namespace Vesk.Contract;

public partial class PlayerDirectoryPlayerValue
{
    [Key("idx")] public int Index { get; set; }
    [Key("players")] public long[]? Players { get; set; }
}
