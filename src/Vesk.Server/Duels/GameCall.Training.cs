namespace Vesk.Server;

/// <content>Skills and positions are learned by training at stadiums, a few points at a time.</content>
sealed partial class GameCall
{
    /// <summary>Share by which each candy raises a training's points.</summary>
    const double CandyBonus = 0.1;

    /// <summary>Factor for training a skill in a position that it suits.</summary>
    const double RightPosition = 1.2;

    /// <summary>Stadiums of level 1 offer no training, large ones every colour. Which colour comes first depends on the place.</summary>
    IEnumerable<POWER_TYPE> PowersOf(Stadium stadium) => StandingOf(stadium).Level switch
    {
        < 2 => [],
        var level => Enumerable.Range(0, level < 15 ? 1 : level < 30 ? 2 : 3)
            .Select(next => (POWER_TYPE)(1 + (stadium.Seed + (ulong)next) % 3)).Order(),
    };

    IEnumerable<POSITION_ROLE_ID> RolesOf(Stadium stadium) => StandingOf(stadium).Level switch
    {
        < 2 => [],
        // Only large stadiums train goalkeepers, along with all other roles.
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

    /// <summary>Begins a training and takes what it costs, or refuses if the user has too little.</summary>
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

    /// <summary>Refunds a training that was begun but never finished, because the game was closed or is being played elsewhere.</summary>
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
