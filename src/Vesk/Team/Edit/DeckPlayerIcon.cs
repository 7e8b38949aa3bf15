namespace Vesk.Team;

/// <summary>A player on the pitch or the bench of an eleven, or a free place. It can be pressed, and dragged as a whole.</summary>
sealed class DeckPlayerIcon : Component
{
    public const float Width = 140, Height = 214;
    const float FaceSize = 140, FreeSize = 128, Edge = 12, Pale = 0.4f;

    public required PlayerIconWindow Player { get; init; }
    public required Image PositionMark { get; init; }
    public required Image FreePlace { get; init; }
    public required Image SelectMark { get; init; }
    public required CanvasGroup Group { get; init; }
    public required SimplePressButtonPane Button { get; init; }

    public static DeckPlayerIcon Build()
    {
        var actor = Actor.WithRect(nameof(DeckPlayerIcon), rect => rect.SizeDelta = new(Width, Height));
        var mark = Ui.Picture(Draw.Flat(Palette.Turf300, FaceSize)).On(actor);
        var free = Ui.Picture(null).On(actor).Pin(Corner.Middle, 0, 0, FreeSize, FreeSize);
        var player = Ui.PlayerIcon(null, FaceSize).On(actor).Pin(Corner.Top);
        player.Button.Enabled = false;
        var position = Ui.Picture(null).On(actor).Pin(Corner.TopLeft, -14, 4, 76, 48);
        position.KeepsAspect = true;
        // On a child, or each drop would be a press as well.
        var button = Ui.Group("Press").Add(new SimplePressButtonPane()).On(actor).Fill();
        return actor.Add(new DeckPlayerIcon
        {
            Player = player,
            PositionMark = position,
            FreePlace = free,
            SelectMark = mark,
            Group = actor.Add(new CanvasGroup()),
            Button = button
        });
    }

    /// <param name="player">Null for a free place.</param>
    /// <param name="position">Of the place; none on the bench.</param>
    public void Setup(Footballer? player, POSITION_ID position)
    {
        Player.Actor.ActiveSelf = PositionMark.Actor.ActiveSelf = player != null;
        FreePlace.Actor.ActiveSelf = player == null;
        if (player == null)
        {
            SelectMark.Pin(Corner.Middle, 0, 0, FreeSize + 2 * Edge, FreeSize + 2 * Edge);
            FreePlace.Picture = position == POSITION_ID.None
                ? Draw.PositionDisc(position, GameText.GetText("Word_Sub"), DiscState.Waiting)
                : Draw.PositionDisc(position, LocalPositionUtility.GetPositionName(position), DiscState.Available);
            return;
        }
        SelectMark.Pin(Corner.Top, 0, Edge, FaceSize + 2 * Edge, FaceSize + 2 * Edge);
        // On the bench they sit side by side.
        Player.IsTight = position == POSITION_ID.None;
        Player.Ring = player.IsUser ? Palette.Turf400 : null;
        Player.SetupShortName(player);
        if (!player.IsUser) Player.SetupHeart(player.Level);
        PositionMark.Picture = LocalPositionUtility.GetPositionMark(player.Position);
    }

    public void SetSelectMode(bool isSelected) => SelectMark.Actor.ActiveSelf = isSelected;

    /// <summary>Dims players who can't take part in a swap.</summary>
    public void SetGrayOut(bool isPale) => Group.Alpha = isPale ? Pale : 1;
}
