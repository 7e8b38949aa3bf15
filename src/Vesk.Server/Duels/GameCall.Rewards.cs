namespace Vesk.Server;

/// <content>The rewards of a game.</content>
sealed partial class GameCall
{
    const int SilverCoin = 1;

    /// <summary>May come at any time: giving up means losing, and unplayed matches count as lost too.</summary>
    public async Task<GameSessionEndResponse?> GameSessionEnd(Ulid gameKey) => End(EditGame(gameKey));

    /// <summary>A client that was closed in mid-game never returns to it. What was played counts, and the user is told the result.</summary>
    public void EndOpenGame()
    {
        if (!Documents.Has<DuelGame>(User)) return;
        var game = Edit<DuelGame>();
        var isWon = End(game).GameResult?.GameResult == GAME_RESULT_STATUS.Win;
        if (game.Matches.Count > 0)
            Notify(new Notice { Type = NOTIFICATION_TYPE.FreeMessage, TextId = isWon ? "Notice_DuelWon" : "Notice_DuelLost" });
    }

    GameSessionEndResponse End(DuelGame game)
    {
        if (game.Matches is [.., { Result: GAME_RESULT_STATUS.None, Rounds: [.., var round] } match]) match.Result = round.Result;
        var won = game.Matches.Count(match => match.Result == GAME_RESULT_STATUS.Win);
        var isWon = won * 2 > game.MatchCount && game.Matches.Count == game.MatchCount;
        var result = new GameResultValue
        {
            GameResult = isWon ? GAME_RESULT_STATUS.Win : GAME_RESULT_STATUS.Lose,
            WinCount = won,
            LoseCount = game.MatchCount - won,
        };
        var isNew = isWon && game.Player != 0 && !Read<Album>().Players.Contains(game.Player);
        Reward(game, result);
        NoteResult(game, result);
        Documents.Remove<DuelGame>(User);
        return new() { GameResult = result, PlayerDirectoryList = isNew ? [.. PagesWith(game.Player).Select(DescribeWholePage)] : [] };
    }

    void Reward(DuelGame game, GameResultValue result)
    {
        var (income, played) = (World.Growth.Income, game.Matches.Where(match => match.Result != GAME_RESULT_STATUS.None).ToArray());
        var (won, lost) = (result.WinCount, played.Length - result.WinCount);
        var (exp, coins) = (won * income.DuelWonExp + lost * income.DuelLostExp, won * income.DuelWonCoins + lost * income.DuelLostCoins);
        if (game.DoublesExp) exp *= 2;
        if (game.Type == GAME_TYPE.Practice) (exp, coins) = (0, 0);
        (result.BeforeExp, result.AfterExp) = GainExp(exp);
        result.ExpDetails = [new() { PlayerKey = User, PlayerType = DUEL_PLAYER_TYPE.User, Total = exp, UserExp = exp }];
        result.BonusItems = [];
        if (coins > 0)
        {
            // The reward window shows only items, so the coins are listed as one.
            GiveCoins(COIN_TYPE.Free, coins);
            result.BonusItems = [new() { Type = PRESENT_TYPE.Item, Id = SilverCoin, Number = coins }];
        }

        if (result.GameResult == GAME_RESULT_STATUS.Win && Master.Players.Find(game.Player) is { } player)
            result.BonusItems = [.. result.BonusItems, .. Befriend(player)];
        result.FriendBondsList = game.Type == GAME_TYPE.Challenger ? [.. Bond(game)] : [];
        if (played.Length > 0 && game.Type != GAME_TYPE.Practice) CountForDeeds(game, result);
    }

    /// <summary>Adds the card at once, whether there is room or not: the next screen looks for it.</summary>
    IEnumerable<BonusItemValue> Befriend(MD_PlayerMaster player)
    {
        var card = new BonusItemValue { Type = PRESENT_TYPE.FriendPlayer, Id = player.MasterId, Number = 1 };
        Receive(card, 1);
        var hearts = World.Growth.Income.HeartsForWin.First(win => win.Rank == player.Ability).Hearts;
        return [card, Give(PRESENT_TYPE.FriendHeart, player.BaseId, hearts)];
    }

    /// <summary>Friends grow closer by playing, more so by winning.</summary>
    IEnumerable<GameResultFriendBonds> Bond(DuelGame game) =>
        game.Matches.Zip(game.Team)
            .Where(played => played.First.Result != GAME_RESULT_STATUS.None && FindFriendPlayer(played.Second) is not null)
            .Select(played => GainBonds(
                played.Second, played.First.Result == GAME_RESULT_STATUS.Win ? World.Rules.BondPoints.Won : World.Rules.BondPoints.Lost));

    void CountForDeeds(DuelGame game, GameResultValue result)
    {
        Count(Deed.DuelPlayed);
        if (game.CpBoosters > 0) Count(Deed.DuelCpBooster);
        if (result.GameResult != GAME_RESULT_STATUS.Win) return;
        Count(Deed.DuelWon);
        if (game.UsedHighEnergy) Count(Deed.DuelWonHighEnergy);
        if (TryFindStadium(game.Stadium) is { } stadium) GainPoints(stadium, World.Rules.Points.DuelWon, "Points_DuelWon");
    }

    void NoteResult(DuelGame game, GameResultValue result)
    {
        if (game.Matches.Count == 0) return;
        var isWon = result.GameResult == GAME_RESULT_STATUS.Win;
        // As in football, a side that gives up loses to nil; a lead of two matches would look like a win.
        var (won, lost) = game.Matches.Count < game.MatchCount ? (0, game.MatchCount) : (result.WinCount, result.LoseCount);
        if (game.Type != GAME_TYPE.Practice) Edit<DuelHistory>().Meet(game.Type, game.Target, Now).LastResult = result.GameResult;
        if (game.Type == GAME_TYPE.Challenger)
        {
            Edit<BattleRecords>().Begun.Add(new(game.Opponent, won, lost, Now), isWon);
            Documents.Edit<BattleRecords>(game.Opponent).Received.Add(new(User, lost, won, Now), !isWon);
        }
        else if (game.Type == GAME_TYPE.Practice)
        {
            var record = Documents.Edit<PracticeRecord>(PracticeRecord.KeyOf(User, game.Opponent));
            record.Games.Add(new(game.Opponent, won, lost, Now), isWon);
        }
    }
}
