namespace Vesk.Server;

/// <summary>What a new user owns, what playing brings, and how users grow.</summary>
sealed record Growth(
    GrowthStart Start,
    GrowthLimits Limits,
    GrowthIncome Income,
    GrowthLevel[] UserLevels,
    int RanksShown,
    GrowthSkill[] SkillTraining)
{
    /// <summary>The level that so much experience gives.</summary>
    public GrowthLevel LevelFor(int exp) => UserLevels.Last(level => level.NeedExp <= exp);

    /// <summary>Experience as clients show it. Behind the last level another one seems to wait.</summary>
    public LevelStatusValue StatusFor(int exp)
    {
        var level = LevelFor(exp);
        var next = level.Level < UserLevels.Length ? UserLevels[level.Level].NeedExp : 2 * level.NeedExp - UserLevels[^2].NeedExp;
        return new() { Point = Math.Min(exp, next), Level = level.Level, BasePoint = level.NeedExp, NextPoint = next };
    }
}

/// <param name="Players">Master ids of the first friend players.</param>
/// <param name="TutorialOpponents">Master ids of the opponents of the three tutorial duels.</param>
sealed record GrowthStart(
    int FreeCoins,
    int PaidCoins,
    int ItemBox,
    int FriendPlayers,
    int Teams,
    ItemNumberValue[] Items,
    long[] Players,
    long[] TutorialOpponents);

/// <summary>As far as extensions can raise the room.</summary>
sealed record GrowthLimits(int ItemBox, int FriendPlayers, int Teams);

/// <param name="SameStadiumAgainMinutes">Until another check-in at the same stadium brings anything.</param>
/// <param name="AwardPaidCoinsPerRank">Paid coins for an award, for each rank it has.</param>
/// <param name="RankingPaidCoins">By place in a stadium's weekly ranking, the first place first.</param>
sealed record GrowthIncome(
    int CheckInCoins,
    int CheckInBalls,
    int CheckInExp,
    int DuelWonCoins,
    int DuelLostCoins,
    int DuelWonExp,
    int DuelLostExp,
    int SameStadiumAgainMinutes,
    int AwardPaidCoinsPerRank,
    int[] RankingPaidCoins,
    GrowthHearts[] HeartsForWin);

/// <summary>Hearts that a won player of this rank brings.</summary>
sealed record GrowthHearts(ABILITY_ID Rank, int Hearts);

/// <param name="HighestRank">The highest rank that stadiums show a user of this level.</param>
/// <param name="Newcomer">Base id of a footballer who comes from this level on. Before, only a flag calls him, if his country has nobody else.</param>
sealed record GrowthLevel(int Level, int NeedExp, int Cp, int TimingLevel, ABILITY_ID HighestRank, long Newcomer = 0);

/// <param name="Notes">Skill notes that one training takes.</param>
sealed record GrowthSkill(ABILITY_ID Rank, int NeedPoints, int Notes);
