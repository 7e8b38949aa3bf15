namespace Vesk.Server;

/// <summary>The room that things take up: pieces in the bag, and friend players.</summary>
readonly record struct Space(int Bag, int FriendPlayers);
