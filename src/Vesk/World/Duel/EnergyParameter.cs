namespace Vesk;

/// <summary>A footballer's combat power and how much of it each colour has. Only the ratios of the rates matter.</summary>
public sealed class EnergyParameter(int cp, int redRate, int blueRate, int yellowRate)
{
    /// <summary>The strongest first; ties in the order red, blue, yellow.</summary>
    readonly POWER_TYPE[] order =
    [
        .. new[] { POWER_TYPE.Red, POWER_TYPE.Blue, POWER_TYPE.Yellow }.OrderByDescending(color => color switch
        {
            POWER_TYPE.Red => redRate,
            POWER_TYPE.Blue => blueRate,
            _ => yellowRate
        })
    ];

    public int BaseCP => cp;
    public int RedRate => redRate;
    public int BlueRate => blueRate;
    public int YellowRate => yellowRate;
    public POWER_TYPE FirstEnergy => order[0];
    public POWER_TYPE SecondEnergy => order[1];
    public POWER_TYPE ThirdEnergy => order[2];

    /// <summary>What items add.</summary>
    public int ItemBoostPoint { get; private set; }

    public int TotalPower => BaseCP + ItemBoostPoint;

    public void CPBoost(int itemBoostPoint) => ItemBoostPoint = itemBoostPoint;
}
