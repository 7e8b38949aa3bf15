namespace Vesk.Stadium;

/// <summary>The plate over another user's head: who it is, and a like for him.</summary>
public sealed class StadiumMenuUserName : Component
{
    const float LikedTurn = 18, MoveSeconds = 0.1f;

    StadiumUserSimpleInfo? user;

    public required AutoScrollText NameText { get; init; }
    public required AutoScrollText AwardText { get; init; }
    public required SimplePressButtonPane GoodButton { get; init; }

    /// <summary>All of the plate but the like: for who has no finger to rest on the user.</summary>
    public required SimplePressButtonPane OpenButton { get; init; }

    public Ulid OtherUserKey => user?.Key ?? default;

    public bool IsNiced { get; private set; }

    public static StadiumMenuUserName Build()
    {
        var plate = Ui.Picture(Draw.Chip(), takesTouches: true);
        plate.Rect.SizeDelta = new(284, 106);
        var name = Ui.Marquee(TextStyles.ButtonS with { Size = 36 }, "", Palette.TextOnDark).On(plate).Pin(Corner.TopLeft, 26, -8, 160, 48);
        var award = Ui.Marquee(TextStyles.Caption with { Size = 28 }, "", Palette.TextOnDarkAccent).On(plate).Pin(Corner.BottomLeft, 26, 8, 160, 40);
        var button = Ui.RoundButton(Icons.Nice, RoundButtonKind.Turf, 80).On(plate).Pin(Corner.Right, -14);
        return plate.Actor.Add(new StadiumMenuUserName { NameText = name, AwardText = award, GoodButton = button, OpenButton = plate.Actor.Add(new SimplePressButtonPane { SEName = "01" }) });
    }

    public void Setup(StadiumUserSimpleInfo other)
    {
        user = other;
        NameText.Label.SetText(other.Name);
        AwardText.Text = other.Emblem?.ToLString() ?? "";
        NameText.ScrollStart();
        AwardText.ScrollStart();
        UpdateNiceStatus(other.IsNiced, canLike: false, animate: false);
    }

    /// <param name="canLike">The user has likes left today.</param>
    public void UpdateNiceStatus(bool isNiced, bool canLike, bool animate)
    {
        IsNiced = isNiced;
        GoodButton.RoundFace().SetEnabled(!isNiced && canLike);
        var icon = GoodButton.RoundFace().IconImage.Transform;
        Tweens.Kill(icon);
        var turn = Angles.ToRotation(new(0, 0, isNiced ? LikedTurn : 0));
        if (animate) Tweens.Value(icon, () => icon.LocalRotation, value => icon.LocalRotation = value, turn, MoveSeconds);
        else icon.LocalRotation = turn;
    }
}
