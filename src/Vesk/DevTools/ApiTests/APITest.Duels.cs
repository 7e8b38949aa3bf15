/*
 * Plays whole duels against the server and checks the answers, both for friend battles at a
 * stadium and for practice against a follower. The order of calls is fixed: a session start yields
 * the game key, a match start the match key, and PlayRound obtains a round key in between start
 * and end; then match and session are closed. Each scenario first fills the bag with known
 * amounts, so it doesn't depend on what was left before. The failure scenarios use the same
 * requests with one thing wrong and expect a refusal.
 */
namespace Vesk.DevTools;

/// <content>A session is opened, played match by match and round by round with items, and closed.</content>
public sealed partial class APITest
{
    /// <summary>
    /// Identifies the shop's offer, not the item received: the purchase is checked by counting
    /// ENERGY_BALL.
    /// </summary>
    const int BallsOfBattleShop = 13000000;

    static ItemNumberValue Item(int itemId, int number) => new() { ItemId = itemId, Number = number };

    static GameUseItems RoundItems(int itemId, int number) => new() { UseEnergy = 1, UseItems = [Item(itemId, number)] };

    /// <summary>
    /// Reads the keys at the moment of the call, so Battle must have found an opponent before.
    /// </summary>
    GameSessionStartRequest AgainstPlayer() => new() { GameType = GAME_TYPE.Friend, OpponentKey = _stadiumPlayerKey, StadiumKey = _stadiumKey };

    GameSessionStartRequest AgainstFollower() => new() { GameType = GAME_TYPE.Practice, OpponentKey = Other.Key, UserDeckKey = _deckKey, FollowerDeckKey = _otherDeckKey };

    async Task<Ulid> GameSessionStart(GameSessionStartRequest request)
    {
        Judge.Begin(nameof(GameSessionStart));
        return (await Judge.Does(Server.GameSessionStart(request), game => game.GameKey != default)).GameKey;
    }

    /// <summary>
    /// RoundMax comes from the server and has to be positive, as the losing scenarios loop up to
    /// it.
    /// </summary>
    Task<GameMatchStartResponse> GameMatchStart(Ulid gameKey, int matchNo)
    {
        Judge.Begin(nameof(GameMatchStart));
        return Judge.Does(Server.GameMatchStart(gameKey, matchNo), match => match.MatchNo == matchNo && match.RoundMax > 0);
    }

    /// <summary>From the choice of a card to the ball in the net. The report of used items isn't waited for.</summary>
    async Task PlayRound(Ulid game, Ulid match, int roundNo, GAME_RESULT_STATUS result, GameUseItems atStart, bool buysBalls = false)
    {
        Judge.Begin("GameRoundStart");
        var round = (await Judge.Does(Server.GameRoundStart(game, match, roundNo, atStart), round => round.RoundNo == roundNo)).RoundKey;
        Judge.Begin("GameRoundUseItems");
        // Not awaited, so its answer can arrive while the following calls are already running, and
        // its outcome isn't judged here.
        Server.GameRoundUseItems(game, match, round, RoundItems(LocalItemUtility.RED_HIGH_ENERGY, 1)).Forget();
        Judge.Begin("GetBattleShopItemList");
        await Judge.Does(Server.GetBattleShopItemList(game), shop => shop.CategoryItems is { Length: > 0 });
        // Buying in the middle of a round checks that the shop also works while one is open. It
        // resets the number of balls, too.
        if (buysBalls) await BuyBattleShopItem(game);
        Judge.Begin("GameRoundEnd");
        await Judge.Does(Server.GameRoundEnd(game, match, round, result, RoundItems(LocalItemUtility.RED_HIGH_ENERGY, 2), new() { UserShoot = new(), OpponentShoot = new() }));
    }

    async Task GameMatchEnd(Ulid game, Ulid match)
    {
        Judge.Begin(nameof(GameMatchEnd));
        await Judge.Does(Server.GameMatchEnd(game, match));
    }

    async Task GameSessionEnd(Ulid game, GAME_RESULT_STATUS result)
    {
        Judge.Begin(nameof(GameSessionEnd));
        await Judge.Does(Server.GameSessionEnd(game), end => end.GameResult?.GameResult == result);
    }

    /// <summary>
    /// Sets the balls to 0 before buying, so that any ball held afterwards must come from the
    /// purchase. This discards what FillBag put in: after a start with 100, only the bought balls
    /// are left.
    /// </summary>
    async Task BuyBattleShopItem(Ulid game)
    {
        Judge.Begin(nameof(BuyBattleShopItem));
        await Server.TestSetUserItem(user.Key, LocalItemUtility.ENERGY_BALL, 0);
        await Server.TestSetPaidCoin(user.Key, 10000);
        await Judge.Does(Server.BuyBattleShopItem(game, BallsOfBattleShop, 1, COIN_TYPE.Paid));
        Judge.Holds(await Held(LocalItemUtility.ENERGY_BALL) > 0);
    }

    /// <summary>
    /// Only the friend history replaces the ignore list; a practice history is checked and leaves
    /// it untouched. The list is cleared first, so it mirrors the latest answer, and missing
    /// PlayerKeys leave it empty.
    /// </summary>
    async Task GameSessionHistory(GAME_TYPE type)
    {
        Judge.Begin(nameof(GameSessionHistory));
        var history = await Judge.Does(Server.GameSessionHistory(type), answer => answer.GameType == type);
        if (type != GAME_TYPE.Friend) return;
        _ignoreFriendBattleList.Clear();
        _ignoreFriendBattleList.UnionWith(history.PlayerKeys ?? []);
    }

    async Task FillBag(int balls)
    {
        await EmptyBag();
        await TestSetUserItem(LocalItemUtility.ENERGY_BALL, balls);
        await TestSetUserItem(LocalItemUtility.RED_HIGH_ENERGY, 10);
    }

    /// <summary>
    /// One round won is enough to end the match and the session as a win. The gain is measured as
    /// friends plus hearts, because either can grow: 5 friends with 12 hearts count 17, and a new
    /// friend or another heart makes 18.
    /// </summary>
    async Task FriendBattleWin()
    {
        await FillBag(balls: 100);
        var before = Wealth(await GetFriendList());
        var game = await GameSessionStart(AgainstPlayer());
        await BuyBattleShopItem(game);
        var match = await GameMatchStart(game, 1);
        await PlayRound(game, match.MatchKey, 1, GAME_RESULT_STATUS.Win, new(), buysBalls: true);
        await GameMatchEnd(game, match.MatchKey);
        await GameSessionEnd(game, GAME_RESULT_STATUS.Win);
        Judge.Holds(Wealth(await GetFriendList()) > before);

        // A player won before brings hearts instead.
        static int Wealth(FriendListResponse friends) => friends.FriendList!.Length + friends.FriendBaseList!.Sum(player => player.Heart);
    }

    async Task FriendBattleLose()
    {
        await FillBag(balls: 100);
        var game = await GameSessionStart(AgainstPlayer());
        var match = await GameMatchStart(game, 1);
        // The boosters are set only after the session and match have started. Each round uses one
        // at its start, so 10 are enough for up to ten rounds.
        await TestSetUserItem(LocalItemUtility.CP_BOOSTER, 10);
        for (var round = 1; round <= match.RoundMax; round++) await PlayRound(game, match.MatchKey, round, GAME_RESULT_STATUS.Lose, RoundItems(LocalItemUtility.CP_BOOSTER, 1));
        await GameMatchEnd(game, match.MatchKey);
        await GameSessionEnd(game, GAME_RESULT_STATUS.Lose);
    }

    /// <summary>One round too many.</summary>
    async Task FriendBattleLoseFailure()
    {
        await FillBag(balls: 100);
        var game = await GameSessionStart(AgainstPlayer());
        var match = await GameMatchStart(game, 1);
        for (var round = 1; round <= match.RoundMax; round++) await PlayRound(game, match.MatchKey, round, GAME_RESULT_STATUS.Lose, new());
        Judge.Begin(nameof(FriendBattleLoseFailure));
        // With a RoundMax of 3, rounds 1 to 3 are accepted and round 4 must be refused. Neither
        // match nor session is closed afterwards.
        await Judge.Refuses(Server.GameRoundStart(game, match.MatchKey, match.RoundMax + 1, new()));
    }

    /// <summary>The same player again.</summary>
    Task FriendBattleFailure1() => RefusedSession(nameof(FriendBattleFailure1), AgainstPlayer());

    /// <summary>A stadium that doesn't exist.</summary>
    Task FriendBattleFailure2() => RefusedSession(nameof(FriendBattleFailure2), new() { GameType = GAME_TYPE.Friend, OpponentKey = _stadiumPlayerKey, StadiumKey = nobody });

    /// <summary>A player who doesn't exist.</summary>
    Task FriendBattleFailure3() => RefusedSession(nameof(FriendBattleFailure3), new() { GameType = GAME_TYPE.Friend, OpponentKey = nobody, StadiumKey = _stadiumKey });

    /// <summary>
    /// Fills the bag first, so that a lack of balls can't be the cause of the refusal.
    /// </summary>
    async Task RefusedSession(string step, GameSessionStartRequest request)
    {
        await FillBag(balls: 100);
        Judge.Begin(step);
        await Judge.Refuses(Server.GameSessionStart(request));
    }

    async Task PracticeBattleWin()
    {
        await FillBag(balls: 100);
        var game = await GameSessionStart(AgainstFollower());
        for (var number = 1; number <= 3; number++)
        {
            var match = await GameMatchStart(game, number);
            await PlayRound(game, match.MatchKey, 1, GAME_RESULT_STATUS.Win, new());
            await GameMatchEnd(game, match.MatchKey);
        }
        await GameSessionEnd(game, GAME_RESULT_STATUS.Win);
        // Three matches of one round each, at one ball a round, leave 97 of the 100 balls.
        Judge.Equal(97, await Held(LocalItemUtility.ENERGY_BALL));
    }

    /// <summary>
    /// Every round of all three matches is lost, so a RoundMax of 3 means nine rounds. Unlike the
    /// winning scenario, it doesn't check the balls left.
    /// </summary>
    async Task PracticeBattleLose()
    {
        await FillBag(balls: 100);
        var game = await GameSessionStart(AgainstFollower());
        for (var number = 1; number <= 3; number++)
        {
            var match = await GameMatchStart(game, number);
            for (var round = 1; round <= match.RoundMax; round++) await PlayRound(game, match.MatchKey, round, GAME_RESULT_STATUS.Lose, new());
            await GameMatchEnd(game, match.MatchKey);
        }
        await GameSessionEnd(game, GAME_RESULT_STATUS.Lose);
    }

    async Task PracticeBattleLoseFailure()
    {
        await FillBag(balls: 100);
        var game = await GameSessionStart(AgainstFollower());
        var match = await GameMatchStart(game, 1);
        for (var round = 1; round <= match.RoundMax; round++) await PlayRound(game, match.MatchKey, round, GAME_RESULT_STATUS.Lose, new());
        Judge.Begin(nameof(PracticeBattleLoseFailure));
        await Judge.Refuses(Server.GameRoundStart(game, match.MatchKey, match.RoundMax + 1, new()));
    }

    /// <summary>Expects refusals: unknown opponent, no own team, no team of the other.</summary>
    async Task PracticeBattleFailure()
    {
        // Runs with no balls, so the valid session starts below also show that opening a session
        // needs none.
        await FillBag(balls: 0);
        Action<GameSessionStartRequest>[] faults = [request => request.OpponentKey = nobody, request => request.UserDeckKey = nobody, request => request.FollowerDeckKey = nobody];
        foreach (var spoil in faults)
        {
            // A session that stays open doesn't block the next one.
            await GameSessionStart(AgainstFollower());
            // Each fault gets a fresh request, so the faults don't add up. The valid start just
            // before shows that the spoiled key alone makes the difference.
            var request = AgainstFollower();
            spoil(request);
            Judge.Begin(nameof(PracticeBattleFailure));
            await Judge.Refuses(Server.GameSessionStart(request));
        }
    }
}
