/*
 * Breaks the points of one training into game and bonus points, beside the motivation counts and
 * rates. Both training end answers carry it.
 */
namespace Vesk.Contract;

/// <summary>How the points of one training were earned.</summary>
public partial class EarnedTrainingPointDetail
{
    [Key("game")] public int GamePoint { get; set; }
    [Key("bonus")] public int BonusPoint { get; set; }
    [Key("use_motivation")] public int UseMotivationCount { get; set; }
    [Key("stadium_motivation")] public int StadiumMotivationCount { get; set; }
    [Key("motivation_rate")] public double MotivationRate { get; set; }
    [Key("position_rate")] public double PositionRate { get; set; }

    /// <summary>
    /// Worked out on each read from the two point values; the counts and rates don't enter the sum.
    /// With 30 game points and 12 bonus points it gives 42.
    /// </summary>
    public int TotalPoint => GamePoint + BonusPoint;
}
