/*
 * Draws a formation as a pitch with one labelled disc per position and a tag for the number of
 * such items. The result is wrapped in a group, with the pitch centred in it.
 */
namespace Vesk.Team;

/// <summary>A formation on its pitch.</summary>
static class FormationCard
{
    const float DiscSize = 156;

    public static Actor Build(FormationCardData card)
    {
        var pitch = Ui.Picture(Draw.Pitch(), takesTouches: true).Pin(Corner.Middle, 0, 0, DeckFrame.Width, DeckFrame.PitchHeight);
        foreach (var place in card.FormationMaster.Positions ?? [])
        {
            var disc = Ui.Picture(Draw.PositionDisc(place.Position, LocalPositionUtility.GetPositionName(place.Position))).On(pitch);
            disc.Rect.Place(Corner.Middle, default, new(DiscSize));
            disc.Rect.Anchor = Corner.TopLeft;
            // Positions are fractions of the pitch, counted from its upper left corner, and y is
            // negated because it grows upwards here. So 0.5 and 0.25 become 500 and -299.
            disc.Rect.AnchoredPosition = new((float)place.UiXPos * DeckFrame.Width, (float)-place.UiYPos * DeckFrame.PitchHeight);
        }
        Ui.Tag("×" + card.ItemNumber.Show(), Palette.Ink800, height: 92).On(pitch).Pin(Corner.TopRight, 12, 32);
        return Ui.Group("Formation", pitch.Actor);
    }
}
