namespace Vesk.Start;

/// <summary>The user's team of three for street battles. Nobody should be without one.</summary>
public static class ChallengerDeck
{
    const int Members = 3;

    /// <summary>Leaves a complete deck as it is; otherwise puts the user between two of their player cards.</summary>
    public static async Task Arrange(ZRConnectionManager connection)
    {
        var deck = (await connection.GetGameDeckList(DECK_TYPE.Challenger))?.DeckList?.FirstOrDefault();
        if (IsComplete(deck)) return;
        var cards = (await connection.GetFriendList())?.FriendList ?? [];
        if (cards.Length < Members - 1)
        {
            Log.Warn($"There are too few player cards for a challenger deck: {cards.Length}");
            return;
        }
        await connection.UpdateGameDeck(DECK_TYPE.Challenger, new()
        {
            DeckKey = deck?.DeckKey ?? default,
            DeckType = DECK_TYPE.Challenger,
            DeckName = "",
            Players = [Card(cards[0]), new() { PlayerType = DUEL_PLAYER_TYPE.User }, Card(cards[Math.Min(2, cards.Length - 1)])]
        });
    }

    /// <summary>The user's own entry may have no key.</summary>
    static bool IsComplete(DeckValue? deck) =>
        deck?.Players is { Length: >= Members } players
        && players.Take(Members).All(player => player != null && (player.PlayerKey != default || player.PlayerType == DUEL_PLAYER_TYPE.User));

    static DeckPlayerValue Card(FriendPlayer card) => new() { PlayerType = DUEL_PLAYER_TYPE.FriendPlayer, PlayerKey = card.FriendKey };
}
