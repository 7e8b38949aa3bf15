namespace Vesk.Duel;

public static class Lottery
{
    /// <summary>Draws by weight; a weight of 0 is never drawn.</summary>
    /// <returns>The index in the list; -1 if all weights are 0.</returns>
    public static int Draw(this Random dice, IReadOnlyList<int> weights)
    {
        var left = dice.Next(Math.Max(1, weights.Sum()));
        for (var i = 0; i < weights.Count; i++)
        {
            if (left < weights[i]) return i;
            left -= weights[i];
        }
        return -1;
    }

    public static float Between(this Random dice, float from, float to) => from + (to - from) * dice.NextSingle();

    /// <summary>How many rounds a match has when no server decides.</summary>
    public static int DrawRounds(this Random dice) => dice.Next(1000) switch
    {
        0 => 5,
        < 9 => 4,
        < 30 => 3,
        < 300 => 2,
        < 660 => 1,
        _ => 0
    };

    public static GAME_OFFENSIVE_MODE DrawSide(this Random dice) => dice.Next(2) == 0 ? GAME_OFFENSIVE_MODE.Offence : GAME_OFFENSIVE_MODE.Deffence;

    public static POWER_TYPE DrawColor(this Random dice) => EnergyCycle.Colors[dice.Next(EnergyCycle.Colors.Length)];

    /// <summary>The colour in which a footballer waits, most likely one that he is strong in.</summary>
    public static POWER_TYPE DrawWaiting(this Random dice, EnergyParameter energy)
    {
        var color = dice.Draw([energy.RedRate, energy.BlueRate, energy.YellowRate]);
        return color < 0 ? dice.DrawColor() : EnergyCycle.Colors[color];
    }
}
