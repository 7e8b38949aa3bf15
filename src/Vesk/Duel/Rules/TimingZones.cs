namespace Vesk.Duel;

/// <summary>The zones of the timing circle. A timing of 0 is at the rim, 1 in the middle; green is perfect, anything further in excellent.</summary>
/// <param name="Bad">Where the bad zone ends.</param>
/// <param name="Speed">How fast the circle closes.</param>
/// <param name="BadScale">How large the bad zone is drawn.</param>
public sealed record TimingZones(float Bad, float Speed, float BadScale)
{
    public const float Great = 0.916f, Perfect = 0.944f;

    static readonly TimingZones hardest = new(0.8f, 2, 0.95f);
    static readonly TimingZones[] levels =
    [
        new(0.5f, 1.35f, 2.4f), new(0.5f, 1.4f, 2.4f), new(0.53f, 1.45f, 2.26f), new(0.55f, 1.5f, 2.15f), new(0.58f, 1.55f, 2.02f),
        new(0.6f, 1.6f, 1.92f), new(0.65f, 1.7f, 1.7f), new(0.7f, 1.8f, 1.45f), new(0.75f, 1.9f, 1.2f)
    ];

    public float Good { get; } = Bad + (Great - Bad) * 0.5f;

    /// <param name="timingLevel">1 to 9.</param>
    public static TimingZones Of(int timingLevel) => timingLevel is >= 1 and <= 9 ? levels[timingLevel - 1] : hardest;

    public TIMING_TYPE Grade(float timing) => timing switch
    {
        < 0 => TIMING_TYPE.TimeOver,
        _ when timing < Bad => TIMING_TYPE.Bad,
        _ when timing < Good => TIMING_TYPE.Good,
        < Great => TIMING_TYPE.Great,
        < Perfect => TIMING_TYPE.Perfect,
        _ => TIMING_TYPE.Excellent
    };

    /// <summary>What a throw is worth by its timing alone.</summary>
    public float Impact(float timing) => Grade(timing) switch
    {
        TIMING_TYPE.Bad => Between(0.21f, 0.8f, timing / Bad),
        TIMING_TYPE.Good => Between(0.81f, 0.9f, (timing - Bad) / (Good - Bad)),
        TIMING_TYPE.Great => Between(0.91f, 1, (timing - Good) / (Great - Good)),
        TIMING_TYPE.Perfect => Judgement.MostOfTiming,
        TIMING_TYPE.Excellent => Between(1.01f, 1.1f, (timing - Perfect) / (1 - Perfect)),
        _ => 0.2f
    };

    /// <summary>A random timing of this grade.</summary>
    public float Draw(TIMING_TYPE grade, Random dice) => grade switch
    {
        TIMING_TYPE.Bad => dice.Between(0.01f, Bad - 0.01f),
        TIMING_TYPE.Good => dice.Between(Bad, Good),
        TIMING_TYPE.Great => dice.Between(Good, Great),
        TIMING_TYPE.Perfect => dice.Between(Great, Perfect),
        TIMING_TYPE.Excellent => dice.Between(Perfect, 1),
        _ => 0
    };

    static float Between(float from, float to, float share) => from + (to - from) * Math.Clamp(share, 0, 1);
}
