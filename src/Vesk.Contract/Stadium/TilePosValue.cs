/*
 * Gives a map tile's position as whole x and y numbers.
 */
namespace Vesk.Contract;

public partial class TilePosValue
{
    [Key("x")] public int X { get; set; }
    [Key("y")] public int Y { get; set; }
}
