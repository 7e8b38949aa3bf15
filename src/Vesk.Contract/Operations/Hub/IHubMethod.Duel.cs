/*
 * Declares the hub calls that play a game and read past ones. The keys set the order: a match
 * starts with the key of its game, a round with those of game and match, and using items in a
 * round or ending it takes the round's key as well. The match and then the game are closed by
 * their own keys.
 */
namespace Vesk.Contract;

/// <content>A game consists of matches, a match of rounds.</content>
public partial interface IHubMethod
{
    /// <summary>Freezes the active effects of items for the next game.</summary>
    Task<FreezeItemResponse?> FreezeUserItemEffect();

    Task<GameSessionStartResponse?> GameSessionStart(GameSessionStartRequest startReq);
    Task<GameMatchStartResponse?> GameMatchStart(Ulid gameKey, int matchNo);

    Task<GameRoundStartResponse?> GameRoundStart(Ulid gameKey, Ulid gameMatchKey, int roundNo, GameUseItems useItems);

    /// <summary>
    /// Takes no result, so items can be reported while the round is still open.
    /// </summary>
    Task<APIResponse?> GameRoundUseItems(Ulid gameKey, Ulid gameMatchKey, Ulid gameRoundKey, GameUseItems useItems);

    Task<GameRoundEndResponse?> GameRoundEnd(
        Ulid gameKey,
        Ulid gameMatchKey,
        Ulid gameRoundKey,
        GAME_RESULT_STATUS gameResult,
        GameUseItems useItems,
        GameRoundValue gameRoundValue);

    Task<GameMatchEndResponse?> GameMatchEnd(Ulid gameKey, Ulid gameMatchKey);
    Task<GameSessionEndResponse?> GameSessionEnd(Ulid gameKey);

    Task<GameSessionHistoryResponse?> GameSessionHistory(GAME_TYPE gameType);
    /// <summary>
    /// Takes the same argument as GameSessionHistory but answers with another type, so the two
    /// aren't interchangeable.
    /// </summary>
    Task<GameSessionHistoryResponse2?> GameSessionHistory2(GAME_TYPE gameType);
    Task<ChallengerGameBattleRecordsResponse?> GetChallengerGameBattleRecords();
    Task<UseRevengeTicketResponse?> UseRevengeTicket(Ulid stadiumKey, Ulid transactionKey);
}
