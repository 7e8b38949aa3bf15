namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<FreezeItemResponse?> FreezeUserItemEffect() => new();

    public async Task<GameSessionStartResponse?> GameSessionStart(GameSessionStartRequest startReq) => new();

    public async Task<GameMatchStartResponse?> GameMatchStart(Ulid gameKey, int matchNo) => new();

    public async Task<GameRoundStartResponse?> GameRoundStart(
        Ulid gameKey,
        Ulid gameMatchKey,
        int roundNo,
        GameUseItems useItems) => new();

    public async Task<APIResponse?> GameRoundUseItems(
        Ulid gameKey,
        Ulid gameMatchKey,
        Ulid gameRoundKey,
        GameUseItems useItems) => new();

    public async Task<GameRoundEndResponse?> GameRoundEnd(
        Ulid gameKey,
        Ulid gameMatchKey,
        Ulid gameRoundKey,
        GAME_RESULT_STATUS gameResult,
        GameUseItems useItems,
        GameRoundValue gameRoundValue) => new();

    public async Task<GameMatchEndResponse?> GameMatchEnd(Ulid gameKey, Ulid gameMatchKey) => new();

    public async Task<GameSessionEndResponse?> GameSessionEnd(Ulid gameKey) => new();

    public async Task<GameSessionHistoryResponse?> GameSessionHistory(GAME_TYPE gameType) => new();

    public async Task<GameSessionHistoryResponse2?> GameSessionHistory2(GAME_TYPE gameType) => new();

    public async Task<ChallengerGameBattleRecordsResponse?> GetChallengerGameBattleRecords() => new();

    public async Task<UseRevengeTicketResponse?> UseRevengeTicket(Ulid stadiumKey, Ulid transactionKey) => new();
}
