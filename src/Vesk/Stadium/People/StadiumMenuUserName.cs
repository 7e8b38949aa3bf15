namespace Vesk.Stadium;

/// <summary>The plate over another user's head: the name and a like button. As large as its text.</summary>
public sealed class StadiumMenuUserName : Component
{
    const float LikedTurn = 18, MoveSeconds = 0.1f, Edge = 26, LeastWidth = 236, MostWidth = 290, NameHeight = 76, AwardHeight = 38;

    StadiumUserSimpleInfo? user;

    public required AutoScrollText NameText { get; init; }
    public required AutoScrollText AwardText { get; init; }
    public required SimplePressButtonPane GoodButton { get; init; }

    /// <summary>The whole plate except the like button, for users who can't rest a finger on the figure.</summary>
    public required KeyButton OpenButton { get; init; }

    public Ulid OtherUserKey => user?.Key ?? default;

    public bool IsNiced { get; private set; }

    public static StadiumMenuUserName Build()
    {
        var plate = Ui.Picture(Draw.Chip(), takesTouches: true);
        var name = Ui.Marquee(TextStyles.ButtonS with { Size = 40, Lean = 0, Align = TextAlign.Left }, "", Palette.TextOnDark).On(plate);
        var award = Ui.Marquee(TextStyles.Caption with { Font = TextStyles.Bold, Size = 30 }, "", Palette.TextOnDarkAccent).On(plate);
        var button = Ui.RoundButton(Icons.Nice, RoundButtonKind.Turf, 64).On(plate).Pin(Corner.TopRight, 22, 26);
        return plate.Actor.Add(new StadiumMenuUserName { NameText = name, AwardText = award, GoodButton = button, OpenButton = plate.Actor.Add(new KeyButton()) });
    }

    public void Setup(StadiumUserSimpleInfo other)
    {
        user = other;
        NameText.Label.SetText(other.Name);
        AwardText.Text = other.Emblem?.ToLString() ?? "";
        var hasAward = AwardText.Text.Length > 0;
        var words = MathF.Max(NameText.Label.PreferredWidth, AwardText.Label.PreferredWidth);
        var width = Math.Clamp(MathF.Ceiling(words) + 2 * Edge, LeastWidth, MostWidth);
        Rect.SizeDelta = new(width, hasAward ? NameHeight + AwardHeight : NameHeight);
        NameText.At(Edge, 12, width - 2 * Edge, 52);
        AwardText.At(Edge, 62, width - 2 * Edge, AwardHeight);
        NameText.ScrollStart();
        AwardText.ScrollStart();
        UpdateNiceStatus(other.IsNiced, canLike: false, animate: false);
    }

    /// <param name="canLike">Whether the user has likes left today.</param>
    public void UpdateNiceStatus(bool isNiced, bool canLike, bool animate)
    {
        IsNiced = isNiced;
        // Can still be pressed with no likes left, and then says why.
        GoodButton.Interactable = !isNiced;
        GoodButton.RoundButtonFace().Kind = canLike ? RoundButtonKind.Turf : RoundButtonKind.Disabled;
        var icon = GoodButton.RoundButtonFace().IconImage.Transform;
        Tweens.Kill(icon);
        var turn = Angles.ToRotation(new(0, 0, isNiced ? LikedTurn : 0));
        if (animate) Tweens.Value(icon, () => icon.LocalRotation, value => icon.LocalRotation = value, turn, MoveSeconds);
        else icon.LocalRotation = turn;
    }
}
