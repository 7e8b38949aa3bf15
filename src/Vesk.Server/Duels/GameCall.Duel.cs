/*
 * Runs a game as a fixed sequence of calls: session start, then for each match a start, its rounds
 * and an end. The state lies in the caller's one DuelGame document, which the later calls reach by
 * key through EditGame. Only the last match and its last round can be open, so FindMatch and
 * FindRound compare just those. A result of None marks what is unfinished, and BeginMatch and
 * BeginRound add nothing until the entry before is settled.
 */
namespace Vesk.Server;

/// <content>
/// A game from start to reward. The client plays and judges the rounds; the server decides who may play whom, when matches
/// and games are over, and what they earn. Starting a new game or restarting the client ends the old one.
/// </content>
sealed partial class GameCall
{
    public async Task<GameSessionStartResponse?> GameSessionStart(GameSessionStartRequest startReq)
    {
        // Must come before Edit: it settles and removes a stored DuelGame, so that its matches and
        // boosters do not run on into the new game.
        EndOpenGame();
        var game = Edit<DuelGame>();
        (game.Key, game.Type) = (Ulid.NewUlid(), startReq.GameType);
        // Kept on the game, so that Reward can double the experience later without the freeze key.
        game.DoublesExp = FrozenItems(startReq.FreezeKey).Any(item => Master.Items[item.ItemId].ItemType == ITEM_TYPE.EXP);
        // Each of these methods checks the opponent and fills in Target, Team and the other fields
        // that later calls read from the game.
        var (own, opponents) = startReq.GameType switch
        {
            GAME_TYPE.Friend => MeetPlayer(game, startReq),
            GAME_TYPE.Challenger => MeetVisitor(game, startReq),
            GAME_TYPE.Practice => MeetForPractice(game, startReq),
            _ => throw new Refusal(ERROR_CODE.GameSessionIsInvalid),
        };
        return new() { GameKey = game.Key, UserPlayers = own, OpponentPlayers = opponents, UserBoost = DescribeBoost(game) };
    }

    public async Task<GameMatchStartResponse?> GameMatchStart(Ulid gameKey, int matchNo)
    {
        var game = EditGame(gameKey);
        // A repeated request for the latest match gets the same match back while no round has
        // begun. Once it has a round, BeginMatch refuses the number, because it expects the next
        // one.
        if (game.Matches.Count != matchNo || game.Matches is not [.., { Rounds.Count: 0 }]) BeginMatch(game, matchNo);
        var match = game.Matches[^1];
        return new() { GameKey = gameKey, MatchKey = match.Key, MatchNo = matchNo, RoundMax = match.MostRounds };
    }

    public async Task<GameRoundStartResponse?> GameRoundStart(Ulid gameKey, Ulid gameMatchKey, int roundNo, GameUseItems useItems)
    {
        var game = EditGame(gameKey);
        var match = FindMatch(game, gameMatchKey);
        // A repeated request for an open round returns that round. BeginRound is skipped, so its
        // boosters are not taken twice.
        if (match.Rounds.Count != roundNo || match.Rounds is not [.., { Result: GAME_RESULT_STATUS.None }])
            BeginRound(game, match, roundNo, useItems);
        return new()
        {
            GameKey = gameKey,
            MatchKey = gameMatchKey,
            RoundKey = match.Rounds[^1].Key,
            RoundNo = roundNo,
            OffensiveMode = match.Rounds[^1].Side,
            UserBoost = DescribeBoost(game),
        };
    }

    public async Task<APIResponse?> GameRoundUseItems(Ulid gameKey, Ulid gameMatchKey, Ulid gameRoundKey, GameUseItems useItems)
    {
        var game = EditGame(gameKey);
        TakeUsed(game, FindRound(FindMatch(game, gameMatchKey), gameRoundKey), useItems, isLast: false);
        return new();
    }

    public async Task<GameRoundEndResponse?> GameRoundEnd(
        Ulid gameKey,
        Ulid gameMatchKey,
        Ulid gameRoundKey,
        GAME_RESULT_STATUS gameResult,
        GameUseItems useItems,
        GameRoundValue gameRoundValue)
    {
        var game = EditGame(gameKey);
        var match = FindMatch(game, gameMatchKey);
        var round = FindRound(match, gameRoundKey);
        // Checked before anything is taken or stored; a result of None would leave the round open.
        if (gameResult is not (GAME_RESULT_STATUS.Win or GAME_RESULT_STATUS.Lose or GAME_RESULT_STATUS.Draw))
            throw new Refusal(ERROR_CODE.GameMatchRoundIsInvalid);
        TakeUsed(game, round, useItems, isLast: true);
        round.Result = gameResult;
        if (gameRoundValue?.UserShoot is { } shot) CountShot(game, gameResult, shot);
        // A win ends the match early, a loss or draw does not. With three rounds at most, a loss
        // in the first gives false, and a draw in the third gives true.
        return new() { MatchFinished = gameResult == GAME_RESULT_STATUS.Win || match.Rounds.Count == match.MostRounds };
    }

    /// <summary>The last round decides the match; the user may end it before all rounds are played.</summary>
    public async Task<GameMatchEndResponse?> GameMatchEnd(Ulid gameKey, Ulid gameMatchKey)
    {
        var game = EditGame(gameKey);
        var match = FindMatch(game, gameMatchKey);
        // Refuses a match with no rounds or with an open last round. Repeating the call is
        // harmless, since no round can be added once the match has a result.
        if (match.Rounds is not [.., { Result: not GAME_RESULT_STATUS.None } last]) throw new Refusal(ERROR_CODE.GameMatchRoundIsInvalid);
        match.Result = last.Result;
        // Comparing counts is enough, because each earlier match had to have a result before the
        // next could begin.
        return new() { MatchResult = match.Result, GameFinished = game.Matches.Count == game.MatchCount };
    }

    /// <summary>
    /// The default key is refused outright, so it cannot match a document whose Key was never set.
    /// </summary>
    DuelGame EditGame(Ulid key) =>
        key != default && Read<DuelGame>().Key == key ? Edit<DuelGame>() : throw new Refusal(ERROR_CODE.GameSessionIsNotFound);

    /// <summary>Only the latest match can be continued.</summary>
    static DuelGame.Match FindMatch(DuelGame game, Ulid key) =>
        game.Matches is [.., var match] && match.Key == key ? match : throw new Refusal(ERROR_CODE.GameMatchSessionIsNotFound);

    static DuelGame.Round FindRound(DuelGame.Match match, Ulid key)
    {
        if (match.Rounds is not [.., var round] || round.Key != key) throw new Refusal(ERROR_CODE.GameMatchRoundSessionIsNotFound);
        return round.Result == GAME_RESULT_STATUS.None ? round : throw new Refusal(ERROR_CODE.GameMatchRoundIsInvalid);
    }

    void BeginMatch(DuelGame game, int number)
    {
        // Matches start in order and one at a time. With a MatchCount of 3 and one finished match,
        // only 2 is accepted.
        if (number != game.Matches.Count + 1 || number > game.MatchCount || game.Matches is [.., { Result: GAME_RESULT_STATUS.None }])
            throw new Refusal(ERROR_CODE.GameMatchNoIsInvalid);
        // Player is set just for friend games, where a win brings a card. Room is needed unless
        // the user already has that player.
        if (game.Player != 0 && !HasFriendPlayer(game.Player) && !HasRoomForFriendPlayer())
            throw new Refusal(ERROR_CODE.GameSessionCanNotStartBecauseTooManyFriends);
        // Placed after the refusals, so that a first match that cannot start leaves the history
        // untouched.
        if (number == 1) NoteMeeting(game);
        game.Matches.Add(new()
        {
            Key = Ulid.NewUlid(),
            MostRounds = 1 + new Dice((ulong)Random.Shared.NextInt64(), 0).NextOf(World.Rules.RoundsOfMatch),
        });
    }

    void BeginRound(DuelGame game, DuelGame.Match match, int number, GameUseItems? useItems)
    {
        // Both tests are needed: a won round closes the match at once, but match.Result stays None
        // until GameMatchEnd.
        if (match.Result != GAME_RESULT_STATUS.None || match.Rounds is [.., { Result: GAME_RESULT_STATUS.Win }])
            throw new Refusal(ERROR_CODE.GameMatchSessionIsInvalid);
        if (number != match.Rounds.Count + 1 || number > match.MostRounds || match.Rounds is [.., { Result: GAME_RESULT_STATUS.None }])
            throw new Refusal(ERROR_CODE.GameMatchRoundNoIsInvalid);
        // Energy is only required here; TakeUsed takes it when the client reports its use.
        // Boosters, by contrast, are taken at once, after the checks above.
        if (!HasEnergyFor(game.Type)) throw new Refusal(ERROR_CODE.UserItemItemIsNotEnough);
        TakeBoosters(game, useItems);
        match.Rounds.Add(new()
        {
            Key = Ulid.NewUlid(),
            Side = DrawSide(game),
        });
    }

    /// <summary>The closer players are positioned to the opposing goal, the more often they attack.</summary>
    GAME_OFFENSIVE_MODE DrawSide(DuelGame game)
    {
        // Team is indexed from 0, so the first match uses Team[0]. Without a card the user's own
        // position counts.
        var card = FindFriendPlayer(game.Team[game.Matches.Count - 1]);
        var role = RoleOf(card is null ? Read<Profile>().Position : Master.Players[card.MasterId].Position);
        // Next(100) gives 0 to 99, so an entry of 60 means attacking in 60 of 100 rounds on
        // average.
        return Random.Shared.Next(100) < World.Rules.AttacksByRole[(int)role] ? GAME_OFFENSIVE_MODE.Offence : GAME_OFFENSIVE_MODE.Deffence;
    }

    void CountShot(DuelGame game, GAME_RESULT_STATUS result, GameShootValue shot)
    {
        if (game.Type == GAME_TYPE.Practice) return;
        if (shot.Timing == TIMING_TYPE.Perfect) Count(Deed.PerfectThrow);
        // The client's flag alone does not count: the round must be won, and IsGiant must confirm
        // the difference in strength.
        if (shot.IsGiantKilling && result == GAME_RESULT_STATUS.Win && IsGiant(game)) Count(Deed.GiantKilling);
    }
}
