/*
 * Reports past duels and sells no rematch by itself: UseRevengeTicket only raises the number
 * permitted, which CheckMeeting compares when the next game starts. Meetings come from the
 * caller's DuelHistory, challenges from BattleRecords, and practice games from a PracticeRecord
 * for each ordered pair of users.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    public async Task<GameSessionHistoryResponse?> GameSessionHistory(GAME_TYPE gameType) =>
        new() { GameType = gameType, PlayerKeys = [.. HistoriesOf(gameType).Select(history => history.TargetKey)] };

    public async Task<GameSessionHistoryResponse2?> GameSessionHistory2(GAME_TYPE gameType) =>
        new() { GameType = gameType, Histories = HistoriesOf(gameType) };

    public async Task<UseRevengeTicketResponse?> UseRevengeTicket(Ulid stadiumKey, Ulid transactionKey)
    {
        // The result is not needed; the call refuses the ticket if the opponent is not on stage.
        FindOnStage(FindStadium(stadiumKey), transactionKey);
        var lost = Read<DuelHistory>().Find(GAME_TYPE.Friend, transactionKey);
        // A ticket can be used only when the earlier ones are spent. After a first loss both
        // counts are 0, so a ticket is taken and Permits becomes 1; another is refused until a
        // rematch has raised Revenges to 1.
        if (lost is null || lost.LastResult == GAME_RESULT_STATUS.Win || lost.Revenges < lost.Permits) throw new Refusal(ERROR_CODE.ItemNotUse);
        // Permits may not pass the last index of the rate list: with four rates, the third ticket
        // is the last.
        if (lost.Permits >= Master.Config.RevengeTicketCpBoosterRateList!.Length - 1) throw new Refusal(ERROR_CODE.GameRematchNumLimit);
        TakeItem(OneOf(ITEM_TYPE.RevengeTicket), 1);
        Edit<DuelHistory>().Meet(GAME_TYPE.Friend, transactionKey, Now).Permits++;
        return new() { GameType = GAME_TYPE.Friend, Histories = HistoriesOf(GAME_TYPE.Friend) };
    }

    public async Task<ChallengerGameBattleRecordsResponse?> GetChallengerGameBattleRecords()
    {
        var records = Read<BattleRecords>();
        return new() { ChallengeRecords = Describe(records.Begun), ChallengedRecords = Describe(records.Received) };
    }

    /// <summary>Practice games between the calling user and another: those begun by the caller, and those begun by the other.</summary>
    public (BattleRecord Begun, BattleRecord Received) Practised(Ulid with)
    {
        // This record was written from the other user's side, so wins and losses are swapped and
        // each battle names the other user. Their 2 to 1 appears as the caller's 1 to 2.
        var received = Documents.Read<PracticeRecord>(PracticeRecord.KeyOf(with, User)).Games;
        return (
            Documents.Read<PracticeRecord>(PracticeRecord.KeyOf(User, with)).Games,
            new()
            {
                Won = received.Lost,
                Lost = received.Won,
                Battles = [.. received.Battles.Select(battle => battle with { User = with, Won = battle.Lost, Lost = battle.Won })],
            });
    }

    GameSessionHistoryValue[] HistoriesOf(GAME_TYPE type) =>
    [
        .. Read<DuelHistory>().Meetings.Where(meeting => meeting.Type == type).Select(meeting => new GameSessionHistoryValue
        {
            TargetKey = meeting.Target,
            RevengeCount = meeting.Revenges,
            RevengePermits = meeting.Permits,
            LastGameResult = meeting.LastResult,
        }),
    ];

    GameBattleRecordListValue Describe(BattleRecord record) => new()
    {
        TotalWin = record.Won,
        TotalLose = record.Lost,
        BattleList =
        [
            .. record.Battles.Select(battle => new GameBattleRecordValue
            {
                UserInfo = DescribeBasics<UserBasicInfo>(battle.User),
                WinCount = battle.Won,
                LoseCount = battle.Lost,
                GameTime = battle.Time,
            }),
        ],
    };
}
