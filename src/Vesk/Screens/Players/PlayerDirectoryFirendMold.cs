namespace Vesk;

/// <summary>One footballer on a page of the album, as a silhouette until the user has won him.</summary>
public sealed class PlayerDirectoryFirendMold : Component
{
    public required Image PlayerImage { get; init; }
    public required Label PlayerName { get; init; }

    /// <summary>What lies behind the picture.</summary>
    public required Image Ground { get; init; }

    /// <summary>Null where there is only the ground.</summary>
    public Image? Card { get; init; }

    /// <summary>Tells the cards of one footballer apart.</summary>
    public Image? Rank { get; init; }

    public void Setup(MD_PlayerMaster? player, bool isWon)
    {
        PlayerName.Text = player?.Names.ToLString() ?? "";
        ShowRank(player);
        PlayerImage.ShowLater(Footballer.Of(player).Bust(), Draw.HeadOutline(isWon ? Draw.HeadAlpha : 1));
        SetEnable(isWon);
    }

    public void SetEnable(bool isWon)
    {
        PlayerImage.Color = isWon ? Color.White : Palette.Ink950.WithAlpha(Draw.HeadAlpha);
        Ground.Picture = Draw.Flat(isWon ? Draw.PaleGround : Palette.DisabledFace, Card == null ? 24 : 0);
        Card?.Picture = isWon ? Draw.Card() : Draw.DisabledCard();
        PlayerName.Color = isWon ? Palette.TextOnLight : Palette.TextDisabled;
    }

    void ShowRank(MD_PlayerMaster? player)
    {
        if (Rank == null) return;
        Rank.Actor.ActiveSelf = player != null;
        if (player == null) return;
        var plate = Draw.Rank(player.Ability, 44);
        Rank.Picture = plate;
        Rank.Pin(Corner.TopLeft, 14, -14, plate.Size.X, plate.Size.Y);
    }
}
