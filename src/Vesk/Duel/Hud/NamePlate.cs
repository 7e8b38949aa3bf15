/*
 * Fills and opens a panel with a name and a combat power, coloured by side. Both public overloads
 * go through the private Show and then switch the colour rates on for a player or off for a team,
 * so the same panel can serve both in turn.
 */
using System.Globalization;

namespace Vesk.Duel;

/// <summary>Says who comes onto the pitch.</summary>
public sealed class NamePlate : Component
{
    public required TweenableUI Panel { get; init; }
    public required Image Card { get; init; }
    public required Label Name { get; init; }
    public required Label Power { get; init; }
    public required CircleParameterUI Rates { get; init; }

    public void Show(DuelPlayerData player, bool isOpponent)
    {
        var energy = player.EnergyParameter;
        Show(player.Name, energy.TotalPower, isOpponent);
        Rates.Actor.ActiveSelf = true;
        Rates.Setup(energy.RedRate, energy.YellowRate, energy.BlueRate);
    }

    public void Show(DuelTeamData team, bool isOpponent)
    {
        // A team counts as the sum of its members: 1200 and 800 read "2,000 CP" in an English
        // culture.
        Show(team.Name, team.Members.Sum(static member => member.EnergyParameter.TotalPower), isOpponent);
        Rates.Actor.ActiveSelf = false;
    }

    public void Hide() => Panel.Close();

    void Show(string name, int power, bool isOpponent)
    {
        Card.Picture = Draw.SideCard(isOpponent);
        Name.Text = name;
        Power.Text = $"{power.ToString("N0", CultureInfo.CurrentCulture)} CP";
        Power.Color = isOpponent ? Palette.Rival200 : Palette.Turf300;
        Panel.Open();
    }
}
