namespace Vesk.Server;

/// <summary>The room that a user has won or bought, beyond what everybody has.</summary>
sealed class Extensions
{
    public int MoreItems { get; set; }
    public int MoreFriendPlayers { get; set; }
    public int MoreTeams { get; set; }
}
