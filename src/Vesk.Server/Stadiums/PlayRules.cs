namespace Vesk.Server;

/// <summary>What visits, duels and training are worth.</summary>
/// <param name="BonusesADay">Check-ins per day at one stadium that earn a bonus, without a pass.</param>
/// <param name="StayMinutes">How long others can see who has checked in.</param>
/// <param name="Rivals">Computer-controlled users who collect points at a stadium every week.</param>
/// <param name="WeeklyPresents">Presents for points in one week at the home stadium, fewest points first.</param>
/// <param name="RoundsOfMatch">Odds of a match having one round, two, and so on.</param>
/// <param name="AttacksByRole">Percentage of rounds in which a player attacks, by POSITION_ROLE_ID.</param>
/// <param name="BondPoints">What a street battle does for a friendship.</param>
sealed record PlayRules(
    int BonusesADay,
    int StayMinutes,
    PlayRules.PointList Points,
    PlayRules.RivalList Rivals,
    StadiumContributionBonusItemValue[] WeeklyPresents,
    int[] RoundsOfMatch,
    int[] AttacksByRole,
    PlayRules.Outcomes BondPoints,
    PlayRules.TrainingRules Training)
{
    /// <summary>Points that users collect at a stadium.</summary>
    /// <param name="CoinsPerBoosterPoint">How many coins a booster has to hand out for one point.</param>
    internal sealed record PointList(int CheckIn, int DuelWon, int Flag, int EliteSupporter, int CoinsPerBoosterPoint);

    /// <param name="BestPoints">Points of the best of them at the end of an average week, at level 0.</param>
    internal sealed record RivalList(int Number, int NumberPerLevel, int BestPoints, int BestPointsPerLevel);

    internal sealed record Outcomes(int Won, int Lost);

    /// <param name="Motivation">The most candies in one training, including the stadium's own.</param>
    /// <param name="MostPoints">The most points that one training game can score.</param>
    /// <param name="PositionPoints">Points needed to learn a new position.</param>
    /// <param name="PositionNotes">Position notes that one training takes.</param>
    internal sealed record TrainingRules(int Motivation, int MostPoints, int PositionPoints, int PositionNotes);
}
