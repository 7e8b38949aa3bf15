/*
 * Lays out a plate with face, rank, name, country, position and power, and fills it from a duel
 * player. Build makes it with empty texts and no pictures; only Show gives them content, and since
 * it sets each of them anew, one plate can serve several players in turn.
 */
namespace Vesk.Tutorial;

/// <summary>Who stands in the stadium, and how strong he is.</summary>
sealed class PlayerPlate : Component
{
    /// <summary>
    /// The ring around the power in StadiumMenuBuilder takes its height from here, so it grows with
    /// the plate.
    /// </summary>
    public const float Width = 1000, Height = 184;

    public required Image PlayerIcon { get; init; }
    public required Label PlayerName { get; init; }
    public required Image Rank { get; init; }
    public required Image Country { get; init; }
    public required Label Position { get; init; }
    public required Label PlayerCP { get; init; }

    public static PlayerPlate Build()
    {
        var plate = Ui.Picture(Draw.Chip());
        plate.Rect.SizeDelta = new(Width, Height);
        var icon = Ui.Picture(null).On(plate).Pin(Corner.Left, 40, 0, 148, 148);
        var rank = Ui.Picture(null).On(plate).Pin(Corner.TopLeft, 212, -26, 72, 54);
        rank.KeepsAspect = true;
        // The name ends at 300 + 400 = 700, and the power begins at 1000 - 46 - 250 = 704. With so
        // little room between them, a long name has to stay in one line and may shrink from 50 to
        // 32.
        var name = Ui.Text(TextStyles.ButtonM.Left().InOneLine() with { Size = 50, MinSize = 32 }, "", Palette.TextOnDark).On(plate).Pin(Corner.TopLeft, 300, -20, 400, 66);
        var country = Ui.Picture(null).On(plate).Pin(Corner.BottomLeft, 214, 32, 60, 40);
        var position = Ui.Text(TextStyles.Caption.Left().InOneLine() with { Size = 34 }, "", Palette.TextOnDarkSecond).On(plate).Pin(Corner.BottomLeft, 300, 26, 380, 52);
        // Its words are the same for all players, so no reference is kept.
        Ui.Text(TextStyles.Caption.Right(), GameText.GetText("Label_Common_Cp"), Palette.TextOnDarkSecond).On(plate).Pin(Corner.TopRight, -48, -18, 200, 42);
        var power = Ui.Text(TextStyles.NumberM.Right() with { Size = 84, Wraps = false }, "", Palette.TextOnDark).On(plate).Pin(Corner.BottomRight, -46, 20, 250, 96);
        return plate.Actor.Add(new PlayerPlate { PlayerIcon = icon, PlayerName = name, Rank = rank, Country = country, Position = position, PlayerCP = power });
    }

    public void Show(DuelPlayerData player)
    {
        var footballer = Footballer.Of(player);
        PlayerIcon.ShowFace(footballer.Bust(), Palette.Rank(player.Ability));
        PlayerName.SetText(player.Name);
        Rank.Picture = Draw.Rank(player.Ability);
        Country.Picture = LoadAssetUtility.LoadCountryIconNew(player.Nationality);
        Position.Text = LocalPositionUtility.GetPositionName(player.Position);
        PlayerCP.Text = player.EnergyParameter.TotalPower.Show();
    }
}
