namespace Vesk.Server;

/// <content>Skills and positions are learned in trainings at stadiums, a few points each time.</content>
sealed partial class GameCall
{
    /// <summary>Each candy makes a training worth so much more.</summary>
    const double CandyBonus = 0.1;

    /// <summary>At a position that the skill is made for, a training is worth so much more.</summary>
    const double RightPosition = 1.2;

    /// <summary>Stadiums of the first level train nothing, large ones everything. Where they begin follows from the place.</summary>
    IEnumerable<POWER_TYPE> PowersOf(Stadium stadium) => StandingOf(stadium).Level switch
    {
        < 2 => [],
        var level => Enumerable.Range(0, level < 15 ? 1 : level < 30 ? 2 : 3)
            .Select(next => (POWER_TYPE)(1 + (stadium.Seed + (ulong)next) % 3)).Order(),
    };

    IEnumerable<POSITION_ROLE_ID> RolesOf(Stadium stadium) => StandingOf(stadium).Level switch
    {
        < 2 => [],
        // Nobody becomes a goalkeeper by training alone, so no stadium teaches only that.
        < 20 and var level => Enumerable.Range(0, level < 10 ? 1 : 2)
            .Select(next => (POSITION_ROLE_ID)(1 + (stadium.Seed / 3 + (ulong)next) % 3)).Order(),
        _ => [POSITION_ROLE_ID.FW, POSITION_ROLE_ID.MF, POSITION_ROLE_ID.DF, POSITION_ROLE_ID.GK],
    };

    static POSITION_ROLE_ID RoleOf(POSITION_ID position) => position switch
    {
        <= POSITION_ID.None or > POSITION_ID.MAX => POSITION_ROLE_ID.None,
        <= POSITION_ID.LW => POSITION_ROLE_ID.FW,
        <= POSITION_ID.CDM => POSITION_ROLE_ID.MF,
        <= POSITION_ID.LB => POSITION_ROLE_ID.DF,
        _ => POSITION_ROLE_ID.GK,
    };

    /// <summary>The highest rank of skills that the user can learn.</summary>
    ABILITY_ID HighestRank => World.Growth.LevelFor(Read<Profile>().Exp).HighestRank;

    /// <summary>Begins a training for which the user has all that it takes, and takes it.</summary>
    Ulid Begin(Stadium stadium, GameUseItems? useItems, int ticket, int tickets, int skill, POSITION_ID position)
    {
        CallOffTraining();
        var own = OwnMotivation(stadium);
        var (candy, candies) = useItems.Items().FirstOrDefault() is { } used ? (used.ItemId, used.Number) : (LocalItemUtility.MOTIVATION_CANDY, 0);
        if (useItems.Items().Skip(1).Any() || Master.Items.Find(candy)?.ItemType != ITEM_TYPE.MotivationCandy
            || candies < 0 || candies > World.Rules.Training.Motivation - own)
            throw new Refusal(ERROR_CODE.TrainingItemOutOfRange);
        if (CountItem(ticket) < tickets || CountItem(candy) < candies) throw new Refusal(ERROR_CODE.TrainingItemNotEnough);
        TakeItem(ticket, tickets);
        TakeItem(candy, candies);
        var key = Ulid.NewUlid();
        Edit<Abilities>().Open = new(key, skill, position, candies, own, ticket, tickets, candy);
        return key;
    }

    /// <summary>A training that has begun and never ended has cost nothing: the game was closed meanwhile, or goes on elsewhere.</summary>
    void CallOffTraining()
    {
        if (Read<Abilities>().Open is not { } training) return;
        Edit<Abilities>().Open = null;
        if (training.Tickets > 0) GiveItem(training.Ticket, training.Tickets);
        if (training.Candies > 0) GiveItem(training.Candy, training.Candies);
    }

    /// <summary>Ends the open training, once.</summary>
    Abilities.Training End(Ulid key, int points)
    {
        if (Read<Abilities>().Open is not { } training || training.Key != key) throw new Refusal(ERROR_CODE.TrainingKeyNotFound);
        if (points < 0 || points > World.Rules.Training.MostPoints) throw new Refusal(ERROR_CODE.TrainingPointOutOfRange);
        Edit<Abilities>().Open = null;
        return training;
    }

    static EarnedTrainingPointDetail Earn(Abilities.Training training, int points, double positionRate)
    {
        var rate = (1 + CandyBonus * training.Candies) * (1 + CandyBonus * training.OwnCandies) * positionRate;
        return new()
        {
            GamePoint = points,
            BonusPoint = (int)Math.Round(points * rate) - points,
            UseMotivationCount = training.Candies,
            StadiumMotivationCount = training.OwnCandies,
            MotivationRate = 1 + CandyBonus * training.Candies,
            PositionRate = positionRate,
        };
    }
}
