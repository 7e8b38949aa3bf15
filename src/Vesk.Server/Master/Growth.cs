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
    /// <summary>The level reached with this much experience.</summary>
    public GrowthLevel LevelFor(int exp) => UserLevels.Last(level => level.NeedExp <= exp);

    /// <summary>Experience as clients show it. The last level is shown as if another one followed.</summary>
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

/// <summary>How far extensions can increase the room.</summary>
sealed record GrowthLimits(int ItemBox, int FriendPlayers, int Teams);

/// <param name="SameStadiumAgainMinutes">Minutes until another check-in at the same stadium is rewarded.</param>
/// <param name="AwardPaidCoinsPerRank">Paid coins for an award, per rank.</param>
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

/// <summary>Hearts gained by winning a player of this rank.</summary>
sealed record GrowthHearts(ABILITY_ID Rank, int Hearts);

/// <param name="HighestRank">The highest rank of footballers and skills open to a user of this level.</param>
/// <param name="Newcomer">Base id of a footballer who comes from this level on. Before that, only to a flag that nobody else answers.</param>
sealed record GrowthLevel(int Level, int NeedExp, int Cp, int TimingLevel, ABILITY_ID HighestRank, long Newcomer = 0);

/// <param name="Notes">Skill notes that one training takes.</param>
sealed record GrowthSkill(ABILITY_ID Rank, int NeedPoints, int Notes);
