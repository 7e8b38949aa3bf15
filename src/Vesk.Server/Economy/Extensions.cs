namespace Vesk.Server;

/// <summary>The extra room that a user has won or bought.</summary>
sealed class Extensions
{
    public int MoreItems { get; set; }
    public int MoreFriendPlayers { get; set; }
    public int MoreTeams { get; set; }
}
