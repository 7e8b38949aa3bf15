/*
 * Shows the player's figure at four places on a pitch, each with a button that answers with its
 * position. Build lays out rings, buttons and stage from the one table of places, and Show later
 * adds the figures at the same places, converted from canvas units to metres. The base class wires
 * the buttons and completes Ask with the position that was pressed.
 */
using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Tutorial;

/// <summary>The pitch, with the player's figure in each position to choose from.</summary>
sealed class PositionPage : PersonQuestion<POSITION_ID>
{
    /// <summary>Canvas units for a metre.</summary>
    const float Metre = 186;

    /// <summary>The middle of each spot on the page, and what the figure does there.</summary>
    static readonly IReadOnlyList<(POSITION_ID Position, Vector2 Place, string Motion)> places =
    [
        (POSITION_ID.ST, new(350, 690), "Cheer"),
        (POSITION_ID.CM, new(752, 978), "LiftingLoop"),
        (POSITION_ID.CB, new(318, 1284), "FoldArm"),
        (POSITION_ID.GK, new(702, 1632), "KeeperReady")
    ];

    /// <summary>
    /// Builds the page without figures; they come with Show, which needs the player's avatar.
    /// </summary>
    public static PositionPage Build()
    {
        var root = Ui.Group(nameof(PositionPage));
        var (window, page) = Frame(root, Draw.PitchBeforeStand());
        Ui.Text(TextStyles.Title with { MinSize = 52, MaxLines = 2, LineHeight = 1 }, GameText.GetText("Label_Tutorial_PositionTitle"), Palette.TextOnDark).On(page).At(56, 36, 968, 170);
        var stage = FigureStage.Build(Canvas.Reference.Y, Canvas.Reference.X, Detail.Middle).On(page).Pin(Corner.Top);
        // Places count downwards from the top, but the pin counts upwards, so y changes its sign:
        // (350, 690) becomes (300, -640).
        foreach (var (_, place, _) in places) PulsingRings.Build().On(stage.Spots).Pin(Corner.TopLeft, place.X - 50, 50 - place.Y);
        // The area is centred on the spot from side to side and reaches 380 above it and 140
        // below. For ST that is 150 to 550 across and 310 to 830 down.
        var buttons = places.Select(place => (place.Position, Button(place.Position).On(page).At(place.Place.X - 200, place.Place.Y - 380))).ToArray();
        return root.Add(new PositionPage { Window = window, Stage = stage, Buttons = buttons });
    }

    public override void Show(AvatarValue avatar)
    {
        // The view is as many metres high as the page has units divided by Metre, centred at half
        // of that. This keeps the figures in line with the rings and buttons.
        Stage.Look(new(Canvas.Reference.Y / Metre / 2, Canvas.Reference.Y / Metre, Canvas.Reference.Y));
        foreach (var (position, place, motion) in places)
        {
            // From page units to metres: x from the middle, y upwards from the foot. ST, 288 units
            // above CM, so comes to stand about 1.55 m higher.
            var figure = Stage.Add(avatar, new((place.X - Canvas.Reference.X / 2) / Metre, (Canvas.Reference.Y - place.Y) / Metre), position, Spot(position), lean: -14);
            // Each figure waits for its own clothes, so a slow one doesn't hold up the others or
            // Show itself.
            Run(async () =>
            {
                await Own(figure.Dressed);
                // The page may have gone in the same frame.
                if (!figure.IsAlive()) return;
                if (motion == "LiftingLoop") figure.AddBall();
                figure.Model.PlayAnimation(motion);
            });
        }
    }

    static Actor Spot(POSITION_ID position)
    {
        const float width = 860, flat = 0.72f, edge = 46;
        var spot = Actor.WithRect("Spot");
        // The larger disc comes first and the coloured one on top of it: 860 and 768 across, which
        // leaves a chalk rim of 46. Both are then flattened to 0.72 of their height.
        foreach (var (size, color) in new[] { (width, Palette.Chalk0), (width - 2 * edge, Palette.Position(position)) })
        {
            var disc = Ui.Picture(Draw.Flat(color, size / 2)).On(spot).Pin(Corner.Middle, 0, 0, size, size);
            disc.Rect.LocalScale = new(1, flat, 1);
        }
        var shadow = Ui.Picture(Draw.Flat(Palette.Ink900.WithAlpha(0.35f), 240)).On(spot).Pin(Corner.Middle, 0, 0, 480, 480);
        shadow.Rect.LocalScale = new(1, 0.3f, 1);
        return spot;
    }

    /// <summary>Covers the figure and its position's name.</summary>
    static SimplePressButtonPane Button(POSITION_ID position)
    {
        const float height = 104, mark = 92;
        var area = Ui.Picture(null, takesTouches: true);
        // Build places the area by half of this width, so the two have to change together.
        area.Rect.SizeDelta = new(400, 520);
        var plate = Ui.Picture(Draw.Plate(Palette.Chalk0, 24)).On(area);
        var letters = Ui.Picture(Draw.Plate(Palette.Position(position), 20, shadow: false)).On(plate).Pin(Corner.Left, 8, 0, mark, height - 16);
        Ui.Text(TextStyles.ButtonM.InOneLine() with { Size = 50 }, LocalPositionUtility.GetPositionName(position), Color.White).On(letters).Fill(4, 0, 4);
        var name = Ui.Text(TextStyles.ButtonM with { Size = 46, Wraps = false }, LocalPositionUtility.GetPositionWord(position));
        // The plate grows with the name up to 430: a name 200 wide gives 356, and from 274 on the
        // limit holds.
        plate.Pin(Corner.Bottom, 0, 0, MathF.Min(430, name.PreferredWidth + mark + 64), height);
        name.On(plate).Fill(mark + 24, 0, 24);
        // Set only after the width has been measured at full size; a name too long for the limited
        // plate can then shrink.
        name.Style = name.Style with { MinSize = 28 };
        return area.Actor.Add(new SimplePressButtonPane { Motion = { IsPunch = true, ClickScale = 1.04f } });
    }
}
