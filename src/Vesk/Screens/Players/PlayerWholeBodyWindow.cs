namespace Vesk;

/// <summary>One card of a footballer: his whole figure, friendship and combat power, compared with the player in the chosen place.</summary>
public sealed class PlayerWholeBodyWindow : Component
{
    public required SimpleLongPressButtonPane Button { get; init; }
    public required Image Card { get; init; }
    public required Image Portrait { get; init; }
    public required Image PositionMark { get; init; }
    public required Image Rank { get; init; }
    public required Label Hearts { get; init; }
    public required Label Cp { get; init; }
    public required Image HeartsCompared { get; init; }
    public required Image CpCompared { get; init; }

    /// <summary>Shown on the chosen card only.</summary>
    public required SimplePressButtonPane ChoiceButton { get; init; }

    /// <summary>Sets everything afresh, since the cell may have shown somebody else before.</summary>
    /// <param name="present">The player in the chosen place now; null for nobody.</param>
    public void Setup(Footballer player, Footballer? present, bool isChosen, Action onClick, Action onChoice, Action? onLongPress = null)
    {
        Portrait.ShowBody(player.Body());
        PositionMark.Picture = LocalPositionUtility.GetPositionMark(player.Position);
        Rank.Picture = Draw.Rank(player.Master?.Ability ?? ABILITY_ID.None, 44);
        Rank.Pin(Corner.TopRight, -14, -14, Rank.Picture.Size.X, Rank.Picture.Size.Y);
        (Hearts.Text, Cp.Text) = (player.Level.Show(), player.Cp.Show());
        HeartsCompared.Picture = Draw.Compared(player.Level.CompareTo(present?.Level ?? -1));
        CpCompared.Picture = Draw.Compared(player.Cp.CompareTo(present?.Cp ?? -1));
        HeartsCompared.Actor.ActiveSelf = CpCompared.Actor.ActiveSelf = ChoiceButton.Actor.ActiveSelf = isChosen;
        Card.Picture = Draw.Card(30, isChosen);
        Button.OnReactionComplete = _ => onClick();
        Button.OnLongPress = () => onLongPress?.Invoke();
        ChoiceButton.OnReactionComplete = _ => onChoice();
    }
}
