/*
 * Builds the square card for one wearable part, with its picture cut to a rounded window and a
 * frame that shows whether it is chosen. The picture arrives later, so Build returns without
 * waiting for it.
 */
namespace Vesk;

/// <summary>A part that can be chosen for a figure, shown on somebody who wears it.</summary>
public sealed class AvatarItemSelect : Component
{
    public const float Size = 190;

    public required Image Card { get; init; }
    public required Image IconImage { get; init; }
    public required SimplePressButtonPane SelectButton { get; init; }

    public bool IsChosen
    {
        set => Card.Picture = Draw.Card(36, value);
    }

    public static Task<Picture?> LoadIcon(MD_UserAvatar1PartsMaster part, GENDER_ID gender) => Assets.LoadAsync<Picture>("AvatarIcon/" + part.On(gender)?.Icon);

    public static AvatarItemSelect Build(MD_UserAvatar1PartsMaster part, GENDER_ID gender)
    {
        // Negative insets enlarge the picture beyond its window: 190 - 2 * 7 leaves 176, and 24
        // more each way makes 200, which the mask trims.
        const float edge = 7, closer = -12;
        var actor = Actor.WithRect(nameof(AvatarItemSelect), rect => rect.SizeDelta = new(Size));
        var card = actor.Add(new Image());
        var window = Ui.Group("Window").On(actor).Fill(edge, edge, edge, edge);
        window.Add(new Mask { Radius = 30 });
        var icon = Ui.Picture(null).On(window).Fill(closer, 2 * closer, closer, 0);
        icon.KeepsAspect = true;
        icon.ShowLater(LoadIcon(part, gender));
        // Card must be set before IsChosen, whose setter draws on it; initialisers run in the
        // order written.
        return actor.Add(new AvatarItemSelect { Card = card, IconImage = icon, SelectButton = actor.Add(new SimplePressButtonPane()), IsChosen = false });
    }
}
