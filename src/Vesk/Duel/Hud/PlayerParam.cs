/*
 * Shows one player's name, power, colour rates and face, with the edge and ground of the face
 * chosen by side. Setup fills in everything, while ShowPower renews the number alone, as
 * ApplyBoosters does after changing the power.
 */
using System.Globalization;

namespace Vesk.Duel;

/// <summary>Shows who plays on one side and how strong they are.</summary>
public sealed class PlayerParam : Component
{
    public required Image Face { get; init; }
    public required AutoScrollText Name { get; init; }
    public required Label Power { get; init; }
    /// <summary>The strength in each colour.</summary>
    public required CircleParameterUI Rings { get; init; }

    public required bool IsOpponent { get; init; }

    public void Setup(DuelPlayerData player)
    {
        Name.Label.SetText(player.Name);
        Name.ScrollStart();
        ShowPower(player.EnergyParameter.TotalPower);
        Rings.Setup(player.EnergyParameter.RedRate, player.EnergyParameter.YellowRate, player.EnergyParameter.BlueRate);
        Face.ShowFace(LoadAssetUtility.LoadDuelPlayerImageFront(player), Edge, Ground);
    }

    /// <summary>
    /// Groups digits as the user's culture does: 12500 reads 12,500 in English and 12.500 in
    /// German.
    /// </summary>
    public void ShowPower(int power) => Power.Text = power.ToString("N0", CultureInfo.CurrentCulture);

    Fill Edge => IsOpponent ? Palette.Rival400 : Palette.Turf400;

    Fill Ground => IsOpponent ? Draw.RivalGround : Draw.PaleGround;
}
