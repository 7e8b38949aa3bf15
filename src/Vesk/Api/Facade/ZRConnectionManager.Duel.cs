/*
 * Carries a duel to the server from start to end and fetches past results. The keys nest: a match
 * call needs the game's key, a round call also the match's, and a call about a running round adds
 * the round's own. So a duel runs from GameSessionStart through GameMatchStart to GameRoundStart
 * and closes in reverse, through GameRoundEnd and GameMatchEnd to GameSessionEnd. Each method
 * wraps one hub call in Ask, and the start and end calls also pass on a name for the stored
 * answer.
 */
namespace Vesk.Api;

/// <content>A game consists of matches, a match of rounds. Callers name the stored answers, so each kind of duel has its own.</content>
public sealed partial class ZRConnectionManager
{
    /// <summary>Freezes the active item effects for the game that starts next.</summary>
    public Task<FreezeItemResponse?> FreezeUserItemEffect() => Ask(hub => hub.FreezeUserItemEffect());

    public Task<GameSessionStartResponse?> GameSessionStart(GameSessionStartRequest request, string saveKey = nameof(GameSessionStart)) =>
        Ask(hub => hub.GameSessionStart(request), saveKey: saveKey);

    public Task<GameMatchStartResponse?> GameMatchStart(Ulid gameKey, int matchNo, string saveKey = nameof(GameMatchStart)) =>
        Ask(hub => hub.GameMatchStart(gameKey, matchNo), saveKey: saveKey);

    /// <summary>
    /// The round number is added to the name, so with the default key round 2 is stored as
    /// GameRoundStart2 and doesn't share a name with round 1. Code that looks the answer up must
    /// add the number too. GameRoundEnd adds none.
    /// </summary>
    public Task<GameRoundStartResponse?> GameRoundStart(
        Ulid gameKey, Ulid gameMatchKey, int roundNo, GameUseItems gameUseItems, string saveKey = nameof(GameRoundStart)) =>
        Ask(hub => hub.GameRoundStart(gameKey, gameMatchKey, roundNo, gameUseItems), saveKey: saveKey + roundNo);

    /// <summary>The round continues meanwhile, even if this call fails.</summary>
    public async Task GameRoundUseItems(Ulid gameKey, Ulid gameMatchKey, Ulid gameRoundKey, GameUseItems useItems, bool isLock = false)
    {
        try
        {
            // Awaited inside the try, since a task that was merely returned could fail after the
            // catch had been left behind. With saveKey null, the report names no stored answer.
            await Ask(hub => hub.GameRoundUseItems(gameKey, gameMatchKey, gameRoundKey, useItems), isLock, saveKey: null);
        }
        catch (Exception e)
        {
            // Exceptions of any type end here, so a caller can't tell from the task whether the
            // report arrived.
            Log.Warn($"The server doesn't know which items were used: {e.Message}");
        }
    }

    /// <param name="isLock">False while a film is playing.</param>
    public Task<GameRoundEndResponse?> GameRoundEnd(
        Ulid gameKey, Ulid gameMatchKey, Ulid gameRoundKey, GAME_RESULT_STATUS gameResult, GameUseItems gameUseItems, GameRoundValue gameRoundValue,
        string saveKey = nameof(GameRoundEnd), bool isLock = true) =>
        Ask(hub => hub.GameRoundEnd(gameKey, gameMatchKey, gameRoundKey, gameResult, gameUseItems, gameRoundValue), isLock, saveKey);

    public Task<GameMatchEndResponse?> GameMatchEnd(Ulid gameKey, Ulid gameMatchKey, string saveKey = nameof(GameMatchEnd)) =>
        Ask(hub => hub.GameMatchEnd(gameKey, gameMatchKey), saveKey: saveKey);

    public Task<GameSessionEndResponse?> GameSessionEnd(Ulid gameKey, string saveKey = nameof(GameSessionEnd)) =>
        Ask(hub => hub.GameSessionEnd(gameKey), saveKey: saveKey);

    public Task<GameSessionHistoryResponse?> GameSessionHistory(GAME_TYPE gameType, string saveKey = nameof(GameSessionHistory)) =>
        Ask(hub => hub.GameSessionHistory(gameType), saveKey: saveKey);

    /// <summary>One entry for each opponent.</summary>
    public Task<GameSessionHistoryResponse2?> GameSessionHistory2(GAME_TYPE gameType, bool isLock = true, string saveKey = nameof(GameSessionHistory)) =>
        Ask(hub => hub.GameSessionHistory2(gameType), isLock, saveKey);

    public Task<ChallengerGameBattleRecordsResponse?> GetChallengerGameBattleRecords() => Ask(hub => hub.GetChallengerGameBattleRecords());

    public Task<UseRevengeTicketResponse?> UseRevengeTicket(Ulid stadiumKey, Ulid transactionKey) =>
        Ask(hub => hub.UseRevengeTicket(stadiumKey, transactionKey));
}
