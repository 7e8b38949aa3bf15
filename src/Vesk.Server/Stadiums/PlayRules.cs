namespace Vesk.Server;

/// <summary>What visits, duels and trainings are worth.</summary>
/// <param name="BonusesADay">Check-ins at one stadium that bring something, without a pass.</param>
/// <param name="StayMinutes">So long others see who has checked in.</param>
/// <param name="Rivals">Who collects points at a stadium every week, whether anybody looks or not.</param>
/// <param name="WeeklyPresents">For points in one week at the home stadium, the fewest first.</param>
/// <param name="RoundsOfMatch">How likely a match has one round, two, and so on.</param>
/// <param name="AttacksByRole">In how many of a hundred rounds somebody attacks, by POSITION_ROLE_ID.</param>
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
    /// <param name="CoinsPerBoosterPoint">A booster brings a point for so many coins that it hands out.</param>
    internal sealed record PointList(int CheckIn, int DuelWon, int Flag, int EliteSupporter, int CoinsPerBoosterPoint);

    /// <param name="BestPoints">What the best of them has at the end of an average week, at level 0.</param>
    internal sealed record RivalList(int Number, int NumberPerLevel, int BestPoints, int BestPointsPerLevel);

    internal sealed record Outcomes(int Won, int Lost);

    /// <param name="Motivation">The most candies in one training, the stadium's own included.</param>
    /// <param name="MostPoints">The most points that one training game can score.</param>
    /// <param name="PositionPoints">Points that a new position takes.</param>
    /// <param name="PositionNotes">Position notes that one training takes.</param>
    internal sealed record TrainingRules(int Motivation, int MostPoints, int PositionPoints, int PositionNotes);
}
