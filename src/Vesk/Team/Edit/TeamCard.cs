/*
 * Shows a team as a picture of its members with name and total strength, and can be locked with a
 * reason. Build fixes how many members there is room for and where they stand. Show fills in the
 * players and the strength, while Lock sets the button, the fading and the plate. The two touch
 * different parts, so they can be called in either order and repeated.
 */
namespace Vesk.Team;

/// <summary>A team on the menu's first page: its members on the grass, its name and its strength. Pressed as a whole.</summary>
sealed class TeamCard : Component
{
    public const float Width = 1008, Height = 720;
    const float PictureHeight = 552;

    public required SimplePressButtonPane Button { get; init; }
    public required CanvasGroup Group { get; init; }
    public required IReadOnlyList<Image> Members { get; init; }
    public required Label Cp { get; init; }
    public required Image LockPlate { get; init; }
    public required Label LockReason { get; init; }

    /// <param name="places">Where each member's feet stand, from the middle and from the front; those behind first.</param>
    public static TeamCard Build(string name, ReadOnlySpan<(float X, float Y)> places, float size, bool isEvening)
    {
        var card = Ui.Card(Width, Height);
        var button = card.Actor.Add(new SimplePressButtonPane());
        card.Actor.Add(new CardFace { Card = card });
        // The bottom inset is 720 - 552 - 30 = 138, which makes the window 582 high, 30 more than
        // the picture. The strip at the foot covers that extra part, where the mask rounds the
        // corners, so the picture ends in a straight edge.
        var window = Ui.Group("Picture").Add(new Mask { Radius = 30 }).On(card).Fill(0, 0, 0, Height - PictureHeight - 30);
        var scene = Ui.Group("Scene");
        scene.SetParent(window.Actor);
        scene.Fill(0, 0, 0, 30);
        Ui.Picture(Draw.Touchline(isEvening)).On(scene).Fill();
        var members = new Image[places.Length];
        for (var i = 0; i < places.Length; i++)
        {
            // Each figure is a child of its shadow, so Show can hide both at once. With a size of
            // 500 the shadow is 180 by 30 and the figure 250 by 500, raised by 10. Later places
            // are drawn over earlier ones.
            var shadow = Ui.Picture(Draw.StandingShadow()).On(scene).Pin(Corner.Bottom, places[i].X, places[i].Y + 14, size * 0.36f, size * 0.06f);
            members[i] = Ui.Picture(null).On(shadow).Pin(Corner.Bottom, 0, size * 0.02f, size / 2, size);
        }
        var foot = Ui.Picture(Draw.Flat(Palette.Chalk0)).On(window).Pin(Corner.Bottom, 0, 0, Width, 30);
        // Lets touches through to the card, which is pressed as a whole.
        foot.TakesTouches = false;
        Ui.Text(TextStyles.Heading.Left().InOneLine() with { Size = 62 }, name).On(card).Pin(Corner.BottomLeft, 42, 44, 520, 80);
        var cp = Ui.Text(TextStyles.NumberL with { Size = 84, Wraps = false }, "", Palette.TextOnLightAccent);
        cp.ReadsTags = true;
        var sum = Ui.InLine(18, Ui.Text(TextStyles.Row with { Size = 36 }, GameText.GetText("Label_Common_Cp"), Palette.TextOnLightSecond), cp);
        sum.SetParent(card.Actor);
        sum.Rect.Place(Corner.BottomRight, new(-42, 36), new(100, 92));

        // The plate's top is 276 - 60 = 216 below the card's, so at a height of 112 its middle is
        // at 272, about halfway down the picture.
        var plate = Ui.Picture(Draw.Plate(Palette.Ink800)).On(card).Pin(Corner.Top, 0, -PictureHeight / 2 + 60, 800, 112);
        var line = Ui.Group("Line").On(plate.Actor).Fill(36, 0, 36);
        var reason = Ui.Text(TextStyles.Row with { Size = 38 }, "", Palette.TextOnDark).On(line);
        line.Add(new IconText { Label = reason, Icon = Ui.Icon(Icons.Lock, 60, Palette.TextOnDark, Palette.Gold400).On(line), Gap = 22 });
        plate.Actor.ActiveSelf = false;
        // The group is on the scene and not on the card, so a lock fades the picture but leaves
        // the name, the strength and the plate clear.
        return card.Actor.Add(new TeamCard { Button = button, Group = scene.Add(new CanvasGroup()), Members = members, Cp = cp, LockPlate = plate, LockReason = reason });
    }

    /// <param name="team">Null if there is none.</param>
    /// <param name="noTeam">Shown instead of the total then.</param>
    public void Show(TeamDraft? team, string noTeam)
    {
        // Players fill the places in the order of the lineup. Two players on a card for three hide
        // the third figure with its shadow, and players beyond the last place are not drawn.
        var players = team?.Lineup.ToArray() ?? [];
        for (var i = 0; i < Members.Count; i++)
        {
            var player = i < players.Length ? players[i] : null;
            Members[i].Actor.Parent!.ActiveSelf = player != null;
            if (player != null) Members[i].ShowBody(player.Body());
        }
        Cp.Text = team?.TotalCp.Show() ?? noTeam;
    }

    /// <param name="reason">Null unlocks it.</param>
    public void Lock(string? reason)
    {
        // A locked card can't be pressed, and its picture fades to 0.45 behind the reason. Null
        // undoes all of this.
        Button.Interactable = reason == null;
        Group.Alpha = reason == null ? 1 : 0.45f;
        LockPlate.Actor.ActiveSelf = reason != null;
        LockReason.Text = reason ?? "";
    }
}
