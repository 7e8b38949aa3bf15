/*
 * Assembles the table's actor tree once: the glow, the aiming line, the timing circle, the cards,
 * the results and the hint. Siblings are drawn in the order they are added, so the sequence of
 * steps in Build is also the order from back to front. Many images start without a picture and get
 * it later from Timing or ThrowEnergy.
 */
using System.Numerics;

namespace Vesk.Duel;

/// <summary>Builds the table with its cards and the timing circle. Static elements have canvases of their own.</summary>
static class TableRecipe
{
    /// <summary>Two more than fit on the table, for cards that are still on their way out.</summary>
    const int Pooled = EnergyController.Slots + 2;

    /// <summary>
    /// Shared by the circle and the results, so that bursts are centred on the circle.
    /// Timing.Middle reads this point back from the group's position.
    /// </summary>
    static readonly Vector2 middle = new(0, 56);

    public static EnergyController Build(Canvas canvas, DuelTimer timer)
    {
        var glow = Piece(canvas.Actor, Draw.CardRadius * 2);
        glow.Actor.ActiveSelf = false;
        // Lies beside the circle's group, not in it, so the group's bounce on a hit doesn't scale
        // it. Timing must therefore switch it on and off separately.
        var line = Piece(canvas.Actor, 100);
        var circle = Group("Timing", canvas.Actor);
        circle.Pin(Corner.Middle, middle.X, middle.Y, 1, 1);
        var shade = Piece(circle, 1100, Draw.TimingShade());
        var clock = Piece(circle, 100);
        var ring = Piece(circle, 100);
        var disc = Piece(circle, 100);
        var shine = Piece(circle, 260, Draw.TimingShine());
        // These two limits belong to the type, not to the zones set for a throw, so the core is
        // drawn once and Timing needs no reference to it.
        Natural(circle, Draw.TimingCore(TimingZones.Great, TimingZones.Perfect));
        var white = Piece(circle, Draw.TimingReach * 2);
        var arrow = Natural(circle, Draw.TimingArrow(POWER_TYPE.Red));
        // Timing.Advance does nothing while the group is inactive; ActiveCircle wakes both.
        circle.ActiveSelf = line.Actor.ActiveSelf = false;

        var table = Group("Cards", canvas.Actor);
        var cards = Enumerable.Range(0, Pooled).Select(_ => Card(table)).ToArray();
        var results = Group("Results", canvas.Actor);
        results.Pin(Corner.Middle, middle.X, middle.Y, 1, 1);

        var timing = canvas.Actor.Add(new Timing
        {
            Group = circle,
            Shade = shade,
            Line = line,
            Clock = clock,
            Ring = ring,
            Disc = disc,
            Shine = shine,
            Circle = white,
            Arrow = arrow,
            Results = results,
            Timer = timer
        });
        // The timer is shared: the table ends play when it runs out, and the circle draws its last
        // seconds.
        return canvas.Actor.Add(new EnergyController { Pool = cards, Timing = timing, Timer = timer, Glow = glow, Hint = Hint(canvas) });
    }

    /// <summary>
    /// Builds one inactive card, which Deal activates. Body, skin and face are nested so that
    /// dealing, highlighting and popping can scale at the same time without overwriting each other.
    /// </summary>
    static ThrowEnergy Card(Actor table)
    {
        var actor = Actor.WithRect("Card", rect => rect.SizeDelta = new(248, 300));
        actor.SetParent(table);
        // The gestures sit on the actor above, which these motions don't scale.
        var body = Group("Body", actor);
        var skin = Group("Skin", body);
        // Created before the face and so behind it; at 5 and 4 radii against its 2, they show
        // round its edge.
        var (pop, flash) = (Piece(skin, Draw.CardRadius * 5), Piece(skin, Draw.CardRadius * 4));
        var (rim, face, ring) = (Piece(skin, Draw.CardRadius * 2), Piece(skin, Draw.CardRadius * 2), Piece(skin, Draw.CardRadius * 2));
        var number = Natural(skin, Draw.CardNumber(2));
        number.Rect.AnchoredPosition = ThrowEnergy.NumberPlace;
        pop.Actor.ActiveSelf = flash.Actor.ActiveSelf = rim.Actor.ActiveSelf = ring.Actor.ActiveSelf = actor.ActiveSelf = false;
        return actor.Add(new ThrowEnergy
        {
            Press = actor.Add(new PressGesture()),
            Drag = actor.Add(new TransformGesture { Threshold = 0 }),
            Flick = actor.Add(new FlickGesture { MinDistance = 60 }),
            Release = actor.Add(new ReleaseGesture()),
            Body = body,
            Skin = skin,
            Rim = rim,
            Face = face,
            Ring = ring,
            Number = number,
            Pop = pop,
            Flash = flash
        });
    }

    /// <summary>
    /// The plate stays active but transparent, so TableHint only has to fade its group. As it lies
    /// in front, it must let touches through.
    /// </summary>
    static TableHint Hint(Canvas canvas)
    {
        var plate = Ui.Picture(Draw.Plate(Palette.Chalk0)).On(canvas).Pin(Corner.Middle, 0, -294, 520, 84);
        var text = Ui.Text(TextStyles.ButtonM.InOneLine(), "").On(plate).Fill(24, 0, 24);
        return plate.Actor.Add(new TableHint { Text = text, Group = plate.Actor.Add(new CanvasGroup { Alpha = 0, BlocksTouches = false }) });
    }

    static Actor Group(string name, Actor parent)
    {
        var group = Ui.Group(name);
        group.SetParent(parent);
        return group;
    }

    /// <summary>
    /// Makes a square image; without a picture, its user has to set one before it is shown.
    /// </summary>
    static Image Piece(Actor parent, float size, Picture? picture = null)
    {
        var image = Ui.Picture(picture).On(parent);
        image.Rect.SizeDelta = new(size);
        return image;
    }

    static Image Natural(Actor parent, Picture picture) => Ui.Picture(picture).On(parent);
}
