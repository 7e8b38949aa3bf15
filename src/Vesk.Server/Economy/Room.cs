namespace Vesk.Server;

/// <summary>How much a user can keep; the shop sells more. Starts with what new users have.</summary>
sealed class Room
{
    public int Items { get; set; } = 300;
    public int FriendPlayers { get; set; } = 50;
    public int Teams { get; set; } = 3;
}
