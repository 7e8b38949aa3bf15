namespace Vesk;

/// <summary>A footballer in a list: portrait, country, name and how many cards of him there are.</summary>
public sealed class PlayerBustShotWindow : Component
{
    public required SimpleLongPressButtonPane Button { get; init; }
    public required Image Card { get; init; }
    public required Image Portrait { get; init; }
    public required Image Country { get; init; }
    public required Chip Count { get; init; }
    public required AutoScrollText PlayerName { get; init; }

    /// <summary>In the upper right corner, such as a tick or a lock.</summary>
    public required Image Mark { get; init; }

    /// <summary>Shows everything anew, so that the cell may have been somebody else's.</summary>
    public void Setup(Footballer player, int count, Action? onClick = null, Action? onLongPress = null)
    {
        Portrait.ShowLater(player.Bust());
        Country.Picture = LoadAssetUtility.LoadCountryIconNew(player.CountryId);
        Count.Label.Text = "×" + count.Show();
        Count.Actor.ActiveSelf = count > 0;
        PlayerName.Label.SetText(player.Name);
        PlayerName.ScrollStart();
        Button.OnReactionComplete = _ => onClick?.Invoke();
        Button.OnLongPress = () => onLongPress?.Invoke();
        SetMark(null);
        SetChosen(false);
        this.SetBadge("");
    }

    public void SetMark(Picture? mark)
    {
        Mark.Picture = mark;
        Mark.Actor.ActiveSelf = mark != null;
    }

    public void SetChosen(bool isChosen) => Card.Picture = Draw.Card(30, isChosen);

    /// <summary>Who can't be chosen is pale.</summary>
    public void SetEnable(bool isEnabled) => Portrait.Color = isEnabled ? Color.White : Color.White.WithAlpha(0.35f);
}
