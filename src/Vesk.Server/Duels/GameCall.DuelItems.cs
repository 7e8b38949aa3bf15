namespace Vesk.Server;

/// <content>What duels take from the bag.</content>
sealed partial class GameCall
{
    /// <summary>Practice costs no energy, but still requires an energy ball in the bag.</summary>
    bool HasEnergyFor(GAME_TYPE type) =>
        CountItem(LocalItemUtility.ENERGY_BALL) > 0
        || (type != GAME_TYPE.Practice && Master.Items.Rows.Any(item => item.ItemType == ITEM_TYPE.HighEngy && CountItem(item.ItemId) > 0));

    /// <summary>Takes the boosters that the client has reserved for the round; they last until the game ends.</summary>
    void TakeBoosters(DuelGame game, GameUseItems? reserved)
    {
        foreach (var item in reserved.Items())
        {
            if (item.Number < 0) throw new Refusal(ERROR_CODE.UseItemNumIsZero);
            switch (Master.Items.Find(item.ItemId)?.ItemType)
            {
                case ITEM_TYPE.CpBooster:
                    game.CpBoosters = Raise(game.CpBoosters, item.Number, Master.Config.CanUseMaxCpBooster);
                    break;
                case ITEM_TYPE.EasyTiming:
                    game.CalmBoots = Raise(game.CalmBoots, item.Number, Master.Config.CanUseMaxEasyCandy);
                    break;
                default:
                    throw new Refusal(ERROR_CODE.UserItemUseSceneIsIncorrect);
            }

            TakeItem(item.ItemId, item.Number);
        }

        static int Raise(int used, int more, int most) =>
            more <= most - used ? used + more : throw new Refusal(ERROR_CODE.UserItemLimitOfConcurrentUseNumber);
    }

    /// <summary>
    /// Clients report the round's total use several times, not always in order, so only the increase is taken. The last
    /// report must not fail, since the round has already been played.
    /// </summary>
    void TakeUsed(DuelGame game, DuelGame.Round round, GameUseItems? used, bool isLast)
    {
        Take(LocalItemUtility.ENERGY_BALL, used?.UseEnergy ?? 0);
        foreach (var item in used.Items())
        {
            if (Master.Items.Find(item.ItemId)?.ItemType != ITEM_TYPE.HighEngy) throw new Refusal(ERROR_CODE.UserItemUseSceneIsIncorrect);
            Take(item.ItemId, item.Number);
            game.UsedHighEnergy |= item.Number > 0;
        }

        void Take(int item, int total)
        {
            if (total < 0) throw new Refusal(ERROR_CODE.UseItemNumIsZero);
            var more = total - round.Used.GetValueOrDefault(item);
            if (isLast) more = Math.Min(more, CountItem(item));
            if (more <= 0) return;
            TakeItem(item, more);
            round.Used[item] = round.Used.GetValueOrDefault(item) + more;
        }
    }

    GameUserBoostValue DescribeBoost(DuelGame game)
    {
        var level = World.Growth.LevelFor(Read<Profile>().Exp).TimingLevel;
        for (var pair = 0; pair < game.CalmBoots; pair++)
            level = Master.Config.EasyCandyUserLevelList![level];
        return new()
        {
            RevengeCount = game.Revenges,
            RevengeRate = RevengeRate(game),
            CpRate = Master.Config.CpBoosterRateList![game.CpBoosters],
            TimingLevel = level,
        };
    }

    /// <summary>Anger gives strength: each rematch by ticket raises the user's combat power.</summary>
    double RevengeRate(DuelGame game)
    {
        var rates = Master.Config.RevengeTicketCpBoosterRateList!;
        return rates[Math.Min(game.Revenges, rates.Length - 1)];
    }
}
