/*
 * Builds a card for a followed user and refills it through Setup for whichever user the list
 * assigns to it. The actions for portrait, warp button and stadium strip come from the caller as
 * callbacks, and the strip itself is a StadiumInfoView.
 */
namespace Vesk.Map;

/// <summary>A followed user in the list, above their home stadium.</summary>
sealed class WarpTargetPlayerInfo : Component
{
    const float Width = 1008, TextsAt = 184, WidestButton = 340;

    public required Portrait PlayerIcon { get; init; }
    public required SimplePressButtonPane PlayerIconButton { get; init; }
    public required Label PlayerName { get; init; }
    public required AwardLine Award { get; init; }
    public required SimplePressButtonPane WarpButton { get; init; }
    public required StadiumInfoView Stadium { get; init; }

    public static WarpTargetPlayerInfo Build()
    {
        var card = Ui.Card(Width, 320);
        var face = Ui.Portrait(136).On(card).At(28, 18);
        // Leaves nose and mouth visible.
        face.Plate.Pin(Corner.Bottom, 0, -24);
        var warp = Ui.Button(ButtonKind.Primary, ButtonSize.Medium, GameText.GetText("Word_Warp"), Icons.Warp).On(card);
        // Caps a wide caption's button at 340. This has to come before the room for the texts is
        // worked out from the button's width.
        warp.Pin(Corner.TopRight, -26, -46, MathF.Min(warp.Rect.Width, WidestButton), 104);
        // With the button at 340, this leaves 1008 - 184 - 340 - 46 = 438 for name and award. The
        // 46 covers the button's margin of 26 and a gap of 20.
        var room = Width - TextsAt - warp.Rect.Width - 46;
        var name = Ui.Text(TextStyles.Row.InOneLine() with { Size = 46 }, " ").On(card).At(TextsAt, 48, room, 60);
        var award = AwardLine.Build(room).On(card).At(TextsAt, 106);
        return card.Actor.Add(new WarpTargetPlayerInfo
        {
            PlayerIcon = face,
            PlayerIconButton = face.Actor.Add(new SimplePressButtonPane()),
            PlayerName = name,
            Award = award,
            WarpButton = warp,
            Stadium = StadiumInfoView.Build().On(card).Pin(Corner.Bottom, 0, 18)
        });
    }

    public void Setup(UserFollowInfo user, Action openDetail, Action warp, Action openStadium)
    {
        PlayerIcon.Show(LoadAssetUtility.LoadUserBust(user), GameText.GetText("Word_Level") + user.Level);
        PlayerName.SetText(user.Name);
        Award.Show(user);
        Stadium.Show(user.HomeStadium);
        PlayerIconButton.OnReactionComplete = _ => openDetail();
        WarpButton.OnReactionComplete = _ => warp();
        // Enabled only with a home stadium, since the warp callback reads its key without a null
        // check.
        WarpButton.Face().SetEnabled(user.HomeStadium != null);
        Stadium.Button.OnReactionComplete = _ => openStadium();
    }
}
