/*
 * Adds a like flag to the users listed in StadiumDetail.
 */
namespace Vesk.Contract;

public partial class StadiumUserSimpleInfo : UserSimpleInfo
{
    [Key("is_niced")] public bool IsNiced { get; set; }
}
