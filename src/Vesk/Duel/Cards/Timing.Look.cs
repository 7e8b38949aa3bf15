/*
 * Draws the timing circle from the clocks, zones and target that the rest of Timing keeps.
 * ActiveCircle resets the clocks and calls ShowFor, which sets what stays the same for one card;
 * Advance then calls ShowMoment in each frame while the group is active. Zones must be set before
 * ActiveCircle, because the sizes are taken from them only there.
 */
using System.Numerics;

namespace Vesk.Duel;

/// <content>How it looks, from the back to the front.</content>
public sealed partial class Timing
{
    const float HurrySeconds = 5;

    public required Actor Group { get; init; }
    public required Image Shade { get; init; }
    public required Image Line { get; init; }
    public required Image Clock { get; init; }
    public required Image Ring { get; init; }
    public required Image Disc { get; init; }
    public required Image Shine { get; init; }
    public required Image Circle { get; init; }
    public required Image Arrow { get; init; }

    /// <summary>Holds the bursts and words shown over the cards.</summary>
    public required Actor Results { get; init; }

    public required DuelTimer Timer { get; init; }

    /// <summary>
    /// Set by ShowFor and cleared by Stop and InactiveCircle. Without it the shine is hidden and
    /// the line is no longer updated.
    /// </summary>
    ThrowEnergy? Target { get; set; }

    /// <summary>The middle of the circle, in the cards' coordinates.</summary>
    public Vector2 Middle => Group.Rect.AnchoredPosition;

    void ShowFor(ThrowEnergy card)
    {
        Target = card;
        Ring.Picture = Draw.TimingRing(card.Type);
        Disc.Picture = Draw.TimingDisc(card.Type);
        Arrow.Picture = Draw.TimingArrow(card.Type);
        Line.Picture = Draw.AimLine(card.Type);
        Ring.Rect.SizeDelta = Clock.Rect.SizeDelta = new(Draw.TimingUnit * 2 * Zones.BadScale);
        // Score is 1 minus the radius, so the white ring meets the disc's edge when Score equals
        // Zones.Good: at 0.6, that is 40% of the reach.
        Disc.Rect.SizeDelta = new(Draw.TimingReach * 2 * (1 - Zones.Good));
        Arrow.Rect.AnchoredPosition = new(0, Ring.Rect.Height / 2 + 30);
        // Stop may still be fading the arrow out, which would undo the alpha set next.
        Tweens.Kill(Arrow);
        Arrow.Alpha = 1;
        Group.ActiveSelf = Line.Actor.ActiveSelf = true;
        ShowMoment();
    }

    void ShowMoment()
    {
        if (IsRunning) Ring.Transform.Turn(new(0, 0, 1));
        Shine.Actor.ActiveSelf = IsInGreen && Target != null;
        ShowCircle();
        ShowLine();
        // With 2.5 seconds left this is 0.5; a timer that isn't running gives 1, which hides the
        // clock.
        var left = Timer.IsRunning ? Timer.Left / HurrySeconds : 1;
        Clock.Actor.ActiveSelf = left < 1;
        if (left < 1) Clock.Picture = Draw.TimingClock((float)left);
    }

    void ShowCircle()
    {
        var radius = TimingCurve.RadiusAt(time);
        // A ring that is kept still starts with seconds at FlightSeconds and so skips the flight.
        if (seconds < FlightSeconds && Target is { } card)
        {
            // The hold ring leaves the card.
            var share = Ease.OutCubic.At(seconds / FlightSeconds);
            // Halfway through the flight the eased share is already 0.875, so an eighth of the way
            // to the card remains, even if it is being dragged.
            Circle.Rect.AnchoredPosition = (card.Position - Middle) * (1 - share);
            Circle.Picture = Draw.TimingCircle(float.Lerp((Draw.CardRadius + 26) / Draw.TimingReach, radius, share));
            Circle.Alpha = 1;
            return;
        }
        Circle.Rect.AnchoredPosition = Vector2.Zero;
        Circle.Picture = Draw.TimingCircle(radius);
        // After the turn, the alpha follows FallenAt: 0.06 gives 0.5, and 0.12 or more is opaque.
        Circle.Alpha = time < TimingCurve.Turn ? 1 : MathF.Min(1, TimingCurve.FallenAt(time) / 0.12f);
    }

    /// <summary>Draws the line from the middle to the card, wherever it is dragged.</summary>
    void ShowLine()
    {
        if (Target is not { } card) return;
        var way = card.Position - Middle;
        Line.Rect.AnchoredPosition = way / 2;
        Line.Rect.SizeDelta = new(100, MathF.Max(1, way.Length()));
        // The angle is measured from straight down: a card right below gives 0, one equally far
        // right and down gives 45 degrees.
        Line.Transform.LocalRotation = Angles.ToRotation(new(0, 0, MathF.Atan2(way.X, -way.Y) * 180 / MathF.PI));
    }
}
