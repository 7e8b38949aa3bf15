namespace Vesk.Server;

/// <summary>A moment at which one of the users whom the server plays may say something in a chat.</summary>
/// <param name="Club">Whose chat it is; 0 for everybody's.</param>
/// <param name="Since">The turn before.</param>
/// <param name="Seed">For whatever has to be drawn.</param>
readonly record struct TalkTurn(string Room, long Club, Place Place, DateTime Time, DateTime Since, ulong Seed);
