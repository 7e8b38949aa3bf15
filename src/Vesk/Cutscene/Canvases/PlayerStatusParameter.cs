namespace Vesk.Cutscene;

/// <summary>Whom a scene introduces: a footballer, or a team, which has no energies.</summary>
/// <param name="r">Red, yellow and blue: what his power is made of.</param>
public record PlayerStatusParameter(string name, int cp, float r = 0, float y = 0, float b = 0)
{
    /// <summary>His plate has the colours of the other side.</summary>
    public bool isOpponent { get; init; }

    public bool HasRates => r + y + b > 0;

    public static PlayerStatusParameter Of(DuelPlayerData player) =>
        new(player.Name, player.EnergyParameter.TotalPower, player.EnergyParameter.RedRate, player.EnergyParameter.YellowRate, player.EnergyParameter.BlueRate);

    public static PlayerStatusParameter Of(DuelTeamData team) => new(team.Name, team.Members.Sum(static member => member.EnergyParameter.TotalPower));
}

/// <summary>The same before one of several matches.</summary>
public sealed record RoundTitleParameter : PlayerStatusParameter
{
    /// <param name="number">The match's number, from 0.</param>
    public RoundTitleParameter(PlayerStatusParameter player, int number) : base(player) => this.number = number;

    public int number { get; }
}

/// <summary>The footballer just won.</summary>
public sealed record PlayerGetParameter(string name);
