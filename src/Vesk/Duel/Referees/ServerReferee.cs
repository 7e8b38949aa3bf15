/*
 * Carries each step of a duel to the server and copies the answers into the shared
 * DuelInformation. The steps build on each other: GameMatchStart stores the match key that
 * GameRoundStart sends, and that stores the round key for the item and round-end calls, so the
 * order matters. Awaited steps pass through Accept, which throws on a refusal before any of the
 * answer is used. GameSessionEnd clears the game key, so it must come last.
 */
namespace Vesk.Duel;

/// <summary>Asks the server, which knows the game by its key and settles it whatever happens to this program.</summary>
sealed class ServerReferee(DuelInformation duel) : IDuelReferee
{
    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    bool IsSingle => duel.Mode == DuelMode.Single;

    public async Task GameMatchStart()
    {
        // Raised before the call, because both the request and the answer's name contain the
        // number. A refusal leaves it raised.
        duel.Match.CountUp();
        // In the second match of a challenge the name is GameMatchStartChallenge2; in a single
        // duel NameOf drops the number.
        var answer = Accept(await Server.GameMatchStart(duel.GameKey, duel.Match.NowCount, NameOf(nameof(GameMatchStart), $"{duel.Match.NowCount}")));
        (duel.GameKey, duel.MatchKey) = (answer.GameKey, answer.MatchKey);
        duel.Round.Setup(answer.RoundMax);
    }

    public async Task<int> GameRoundStart(DuelRound round)
    {
        duel.Round.CountUp();
        // This answer bypasses Accept: if it is missing, the list becomes null and the round still
        // starts.
        duel.InventoryItemList = (await Server.GetItemList())?.ItemCategoryList;
        // Other kinds of duel send an empty array, so both totals below grow by 0.
        var items = IsSingle ? duel.TakeGameRoundUseItems() : [];
        var answer = Accept(await Server.GameRoundStart(
            duel.GameKey, duel.MatchKey, duel.Round.NowCount, new() { UseItems = items }, NameOf(nameof(GameRoundStart), $"{duel.Match.NowCount}_")));
        (duel.GameKey, duel.MatchKey, duel.RoundKey) = (answer.GameKey, answer.MatchKey, answer.RoundKey);
        // Counted only after Accept, so items of a refused round don't enter the totals.
        duel.CPBoosterTotalCount += NumberOf(items, LocalItemUtility.CP_BOOSTER);
        duel.EasySpikeTotalCount += NumberOf(items, LocalItemUtility.EASY_SPIKE);
        (round.PlaySide, round.Zones) = (answer.OffensiveMode, TimingZones.Of(answer.UserBoost?.TimingLevel ?? 1));
        return answer.RoundNo;
    }

    /// <summary>
    /// Nobody waits for this call or checks its answer; GameRoundEnd sends the used items again.
    /// </summary>
    public void GameRoundUseItems(DuelRound round) => Server.GameRoundUseItems(duel.GameKey, duel.MatchKey, duel.RoundKey, round.Used).Forget();

    public async Task GameRoundEnd(DuelRound round, JudgedRound judged)
    {
        // Stackings are counted for the user only, so the opponent's are reported as 0.
        var value = new GameRoundValue { UserShoot = Describe(judged.Player, round.StackingCount), OpponentShoot = Describe(judged.Enemy, 0) };
        value.UserShoot.IsGiantKilling = judged.IsWon && Judgement.IsGiantKilling(PowerOf(judged.Player), PowerOf(judged.Enemy));
        // The round number is appended outside NameOf, so a single duel has it too: GameRoundEnd3,
        // against GameRoundEndChallenge2_3 in a challenge.
        Accept(await Server.GameRoundEnd(duel.GameKey, duel.MatchKey, duel.RoundKey, judged.Player.Result, round.Used, value,
            NameOf(nameof(GameRoundEnd), $"{duel.Match.NowCount}_") + duel.Round.NowCount, isLock: false));
    }

    public async Task GameMatchEnd()
    {
        var answer = Accept(await Server.GameMatchEnd(duel.GameKey, duel.MatchKey, NameOf(nameof(GameMatchEnd), $"{duel.Match.NowCount}")));
        (duel.MatchResult, duel.GameFinished) = (answer.MatchResult, answer.GameFinished);
    }

    public async Task GameSessionEnd()
    {
        var answer = Accept(await Server.GameSessionEnd(duel.GameKey, NameOf(nameof(GameSessionEnd), "")));
        (duel.GameResultValue, duel.UserPlayerDirectoryDetailValue, duel.GameKey) = (answer.GameResult, answer.PlayerDirectoryList ?? [], default);
        // Without a result or experience in the answer, the level shown so far stays.
        if (answer.GameResult?.AfterExp is { } exp) WorldManager.Instance?.UserInfomation.Game.Level = exp.Level;
    }

    /// <summary>Throws if the server refuses.</summary>
    static T Accept<T>(T? answer) where T : APIResponse => answer is { Ok: true } ? answer : throw new DuelRefusedException(answer?.ErrorCode ?? ERROR_CODE.Error);

    static GameShootValue Describe(EnergyBattleResultData side, int stackings)
    {
        var (battle, thrown) = (side.Battle, side.Battle.Throw);
        // A skill is reported for any level 5 throw whose colour has one, whether or not it fired;
        // otherwise both skill fields are 0.
        var skill = thrown.Level == 5 ? battle.Player.SpecialParameter.Of(thrown.Type) : null;
        return new()
        {
            RemainingTime = thrown.Time,
            Concentration = thrown.Timing,
            Timing = side.Timing,
            Power = thrown.Type,
            Energy = (short)thrown.Level,
            Stacking = (short)stackings,
            SpecialSkillRoll = (short)(skill?.SkillType ?? 0),
            SpecialSkill = skill?.SkillBaseId ?? 0
        };
    }

    static int PowerOf(EnergyBattleResultData side) => side.Battle.Player.EnergyParameter.TotalPower;

    /// <summary>
    /// Only the first entry with this id counts; none at all gives 0.
    /// </summary>
    static int NumberOf(ItemNumberValue[] items, int itemId) => items.FirstOrDefault(item => item.ItemId == itemId)?.Number ?? 0;

    /// <summary>Names a stored answer by the kind of duel and, if it has several matches, by their number.</summary>
    string NameOf(string call, string number) => duel.Mode switch
    {
        DuelMode.Challenge => $"{call}Challenge{number}",
        DuelMode.Practice => $"{call}Practice{number}",
        _ => call
    };
}
