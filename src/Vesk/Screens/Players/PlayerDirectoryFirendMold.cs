namespace Vesk;

/// <summary>One footballer on a page of the album. Who hasn't been won yet is a silhouette.</summary>
public sealed class PlayerDirectoryFirendMold : Component
{
    public required Image PlayerImage { get; init; }
    public required Label PlayerName { get; init; }

    public void Setup(MD_PlayerMaster? player)
    {
        PlayerName.Text = player?.ShortNames.ToLString() ?? "";
        PlayerImage.ShowLater(Footballer.Of(player).Bust());
    }

    public void SetEnable(bool isWon)
    {
        PlayerImage.Color = isWon ? Color.White : Palette.Ink950.WithAlpha(0.16f);
        PlayerName.Color = isWon ? Palette.TextOnLight : Palette.TextDisabled;
    }
}
