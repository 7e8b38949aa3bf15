namespace Vesk.Server;

/// <summary>A moment when a computer-controlled user may say something in a chat.</summary>
/// <param name="Club">The club whose chat it is; 0 for the public one.</param>
/// <param name="Since">Time of the previous turn.</param>
/// <param name="Seed">For all random choices.</param>
readonly record struct TalkTurn(string Room, long Club, Place Place, DateTime Time, DateTime Since, ulong Seed);
