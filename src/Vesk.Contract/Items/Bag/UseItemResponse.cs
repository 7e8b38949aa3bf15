/*
 * Answers the use of an item with a stadium point value.
 */
namespace Vesk.Contract;

public partial class UseItemResponse : APIResponse
{
    [Key("spoint")] public int StadiumPoint { get; set; }
}
