namespace Vesk.Duel;

/// <summary>
/// Plays the opponent's cards: one of each colour, and a fourth that is stacked onto its own colour at every interval. The opponent
/// throws once the favourite colour is high enough or time runs out.
/// </summary>
public sealed class MuchupOperation
{
    const float LastMoment = 8, WholeTime = 10, MostLevel = 5;

    readonly Dictionary<POWER_TYPE, int> levels = EnergyCycle.Colors.ToDictionary(color => color, _ => 1);
    readonly POWER_TYPE[] favourites;
    readonly MuchupOrder order;
    readonly TimingZones zones;
    readonly Random dice;

    POWER_TYPE extra;
    float wait, counted;

    public MuchupOperation(DuelPlayerData player, POWER_TYPE waiting, MuchupOrder order, TimingZones zones, Random dice)
    {
        (this.order, this.zones, this.dice) = (order, zones, dice);
        var energy = player.EnergyParameter;
        var beaten = EnergyCycle.BeatenBy(waiting);
        favourites = order.ByRing && waiting != POWER_TYPE.None
            ? [waiting, beaten, EnergyCycle.BeatenBy(beaten)]
            : [energy.FirstEnergy, energy.SecondEnergy, energy.ThirdEnergy];
        extra = dice.DrawColor();
        wait = order.Interval;
        Log.Info($"{(order.ByRing ? "状態優先" : "能力優先")}:{string.Join(" > ", favourites)} 間隔:{order.Interval} 重ねる数:{order.Overlap} タイミング:{order.Timing}");
    }

    /// <summary>Null until the opponent has thrown.</summary>
    public EnergyThrow? Thrown { get; private set; }

    /// <summary>The level of a colour's highest card.</summary>
    public int LevelOf(POWER_TYPE color) => levels[color];

    public void Play(float seconds)
    {
        if (Thrown != null) return;
        wait -= seconds;
        counted = Math.Min(counted + Math.Min(seconds, order.Interval), WholeTime);
        if (counted < LastMoment && wait > 0) return;
        if (counted <= LastMoment && levels[favourites[0]] < order.Overlap)
        {
            levels[extra] = (int)Math.Min(levels[extra] + 1, MostLevel);
            extra = dice.DrawColor();
            wait = order.Interval;
        }
        else Thrown = Throw();
    }

    /// <summary>Plays the rest of the opponent's round at once.</summary>
    public EnergyThrow Finish()
    {
        while (Thrown == null) Play(60);
        return Thrown.Value;
    }

    EnergyThrow Throw()
    {
        if (order.Timing == TIMING_TYPE.TimeOver) return default;
        var highest = levels.Values.Max();
        var color = levels[favourites[0]] >= order.Overlap ? favourites[0] : favourites.First(favourite => levels[favourite] == highest);
        var elapsed = Math.Min(counted, dice.Between(LastMoment, LastMoment + 1));
        return new(color, levels[color], WholeTime - elapsed, zones.Draw(order.Timing, dice));
    }
}
