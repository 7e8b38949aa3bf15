namespace Vesk.Server;

/// <summary>How much a user can keep: pieces in the bag, friend players, teams of eleven.</summary>
readonly record struct Room(int Items, int FriendPlayers, int Teams);
