/*
 * One row of the mute list: Build creates an empty card, and Setup fills it for a user.
 */
namespace Vesk.Social;

/// <summary>A muted user, with a button that unmutes them.</summary>
sealed class MuteUser : Component
{
    public required Portrait UserIcon { get; init; }
    public required AutoScrollText UserName { get; init; }
    public required SimplePressButtonPane MuteIcon { get; init; }

    public static MuteUser Build()
    {
        var card = Ui.Card(1008, 156);
        var face = Ui.Portrait(116).On(card).Pin(Corner.Left, 24);
        // The insets keep a long name clear of the face, which ends at 24 + 116 = 140, and of the
        // button, which takes 26 + 108 = 134.
        var name = Ui.Marquee(TextStyles.Row with { Size = 46 }, " ").On(card).Fill(172, 0, 170);
        var button = Ui.RoundButton(Icons.Mute, size: 108).On(card).Pin(Corner.Right, -26);
        return card.Actor.Add(new MuteUser { UserIcon = face, UserName = name, MuteIcon = button });
    }

    public void Setup(UserSimpleInfo user, Action tapped)
    {
        UserIcon.Show(LoadAssetUtility.LoadUserBust(user));
        UserName.Label.SetText(user.Name);
        UserName.ScrollStart();
        // Assigned rather than added, so a reused row drops the action of the user it showed
        // before.
        MuteIcon.OnReactionComplete = _ => tapped();
    }
}
