namespace Vesk.Cutscene;

/// <summary>What is told of somebody, or of a team, who comes onto the pitch. Without numbers it is the name alone.</summary>
/// <param name="number">Which match of several he plays, from 0.</param>
public sealed record PlayerStatusParameter(string name, int cp = 0, int r = 0, int y = 0, int b = 0, int? number = null)
{
    public static PlayerStatusParameter Of(DuelPlayerData player, int? number = null) =>
        new(player.Name, player.EnergyParameter.TotalPower, player.EnergyParameter.RedRate, player.EnergyParameter.YellowRate, player.EnergyParameter.BlueRate, number);
}
