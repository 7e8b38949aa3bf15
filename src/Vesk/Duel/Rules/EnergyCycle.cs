namespace Vesk.Duel;

public enum SuperiorityType
{
    Advantage = 0,
    Even = 1,
    Disadvantage = 2
}

/// <summary>Red beats yellow, yellow beats blue, blue beats red, and everything beats what wasn't thrown.</summary>
public static class EnergyCycle
{
    /// <summary>In the order used by all tables.</summary>
    public static readonly POWER_TYPE[] Colors = [POWER_TYPE.Red, POWER_TYPE.Blue, POWER_TYPE.Yellow];

    public static SuperiorityType Compare(POWER_TYPE own, POWER_TYPE other)
    {
        if (own == other) return SuperiorityType.Even;
        return own != POWER_TYPE.None && (other == POWER_TYPE.None || BeatenBy(own) == other) ? SuperiorityType.Advantage : SuperiorityType.Disadvantage;
    }

    public static POWER_TYPE BeatenBy(POWER_TYPE color) => color switch
    {
        POWER_TYPE.Red => POWER_TYPE.Yellow,
        POWER_TYPE.Blue => POWER_TYPE.Red,
        POWER_TYPE.Yellow => POWER_TYPE.Blue,
        _ => POWER_TYPE.None
    };
}
