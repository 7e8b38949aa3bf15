namespace Vesk.Server;

/// <summary>When a user last looked at each list; what came later is marked as new.</summary>
sealed class ViewTimes
{
    public DateTime Information { get; set; }
    public DateTime Items { get; set; }
    public DateTime Presents { get; set; }
    public DateTime Follows { get; set; }
    public DateTime FollowRequests { get; set; }
    public DateTime FriendPlayers { get; set; }
}
