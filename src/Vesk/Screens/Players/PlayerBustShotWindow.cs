namespace Vesk;

/// <summary>A footballer in a list: portrait, rank, country, name, strength and how many cards of him there are.</summary>
public sealed class PlayerBustShotWindow : Component
{
    public const float PictureHeight = 280;
    const float Edge = 12;

    public required SimpleLongPressButtonPane Button { get; init; }
    public required Image Card { get; init; }
    public required Image Portrait { get; init; }
    public required Image Rank { get; init; }
    public required Image Country { get; init; }
    public required Chip Count { get; init; }
    public required Label PlayerName { get; init; }
    public required Label Cp { get; init; }

    /// <summary>In the upper right corner, such as a tick or a lock.</summary>
    public required Image Mark { get; init; }

    /// <summary>One of the user's footballers, with the face of his first card and the strength of his best.</summary>
    public void Setup(FriendDetailData player, Action? onClick = null) =>
        Setup(Footballer.Of(player.GetPlayerDetail()), player.PlayerDetailList.Count, onClick, face: Footballer.Of(player.PlayerDetailList[0]));

    /// <summary>Sets everything afresh, since the cell may have shown somebody else before.</summary>
    /// <param name="player">His best card.</param>
    /// <param name="face">The face, if from another card.</param>
    public void Setup(Footballer player, int count, Action? onClick = null, Action? onLongPress = null, Footballer? face = null)
    {
        Portrait.ShowBust((face ?? player).Bust());
        Country.Picture = LoadAssetUtility.LoadCountryIconNew(player.CountryId);
        ShowRank(player.Master);
        Count.Label.Text = "×" + count.Show();
        Count.Actor.ActiveSelf = count > 0;
        PlayerName.SetText(player.Name);
        Cp.Text = GameText.GetText("Label_Common_Cp") + " " + player.Cp.Show();
        Button.OnReactionComplete = _ => onClick?.Invoke();
        Button.OnLongPress = () => onLongPress?.Invoke();
        SetMark(null);
        SetChosen(false);
        this.SetBadge("");
    }

    /// <summary>Puts the rank at the picture's lower left corner, and the flag beside it.</summary>
    void ShowRank(MD_PlayerMaster? master)
    {
        var plate = master == null ? null : Draw.Rank(master.Ability, Country.Rect.Height);
        Rank.Picture = plate;
        var (x, y) = (Edge, Edge + Country.Rect.Height - PictureHeight);
        if (plate != null)
        {
            Rank.Pin(Corner.TopLeft, x, y, plate.Size.X, plate.Size.Y);
            x += plate.Size.X + Edge;
        }
        Country.Pin(Corner.TopLeft, x, y);
    }

    public void SetMark(Picture? mark)
    {
        Mark.Picture = mark;
        Mark.Actor.ActiveSelf = mark != null;
    }

    public void SetChosen(bool isChosen) => Card.Picture = Draw.Card(30, isChosen);

    /// <summary>Fades somebody who can't be chosen.</summary>
    public void SetEnable(bool isEnabled) => Portrait.Color = isEnabled ? Color.White : Color.White.WithAlpha(0.35f);
}
