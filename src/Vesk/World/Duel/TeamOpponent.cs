namespace Vesk;

/// <summary>Whose street team the user wants to meet.</summary>
/// <param name="ChallengerKey">The opponent's figure on the map; empty for a practice game.</param>
/// <param name="StadiumKey">Where the figure stands.</param>
public sealed record TeamOpponent(Ulid UserKey, Ulid ChallengerKey = default, Ulid StadiumKey = default);
