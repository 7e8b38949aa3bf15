/*
 * Adds to UserFollowBase the state of the follow, its two times and a warp count.
 */
namespace Vesk.Contract;

/// <summary>An entry of the follow list.</summary>
public partial class UserFollowInfo : UserFollowBase
{
    [Key("follow")] public FOLLOW_STATUS FollowStatus { get; set; }
    /// <summary>
    /// Neither this time nor the next is nullable, so an unset one reads as default(DateTime).
    /// </summary>
    [Key("follow_applying")] public DateTime FollowApplyingDateTime { get; set; }
    [Key("followed")] public DateTime FollowDateTime { get; set; }
    [Key("new_flag")] public bool NewFlag { get; set; }
    [Key("warp_count")] public long WarpCount { get; set; }
}
