using System.Numerics;
using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <summary>The ring around the user that shows how far they can reach.</summary>
sealed class CircleRadar : Component
{
    /// <summary>In metres, from the ring to the middle of an arrow.</summary>
    const float ArrowGap = 7;

    readonly MeshRenderer ring;
    readonly List<MeshRenderer> arrows = [];

    CircleRadar(MeshRenderer ring) => this.ring = ring;

    /// <summary>In metres: a stadium this near can be entered.</summary>
    public float Reach { get; private set; } = 60;

    public static CircleRadar Build()
    {
        var ring = GroundRings.Radar(Palette.Turf500);
        var actor = new Actor("Radar");
        actor.Add(ring);
        return actor.Add(new CircleRadar(ring));
    }

    /// <summary>Shows the way to each stadium on the radar by an arrow at the ring.</summary>
    public void PointTo(IEnumerable<Vector3> places)
    {
        var count = 0;
        foreach (var place in places)
        {
            if (count == arrows.Count) arrows.Add(NewArrow());
            var arrow = arrows[count++];
            var way = place - Transform.Position;
            var turn = MathF.Atan2(way.X, way.Z);
            arrow.Actor.ActiveSelf = true;
            arrow.Tint = ring.Tint;
            // The ring's own scale is its radius.
            arrow.Transform.LocalPosition = new Vector3(MathF.Sin(turn), 0, MathF.Cos(turn)) * (1 + ArrowGap / Reach);
            arrow.Transform.LocalScale = new(GroundRings.ArrowLength / Reach, 1, GroundRings.ArrowLength / Reach);
            arrow.Transform.LocalRotation = Angles.ToRotation(new(0, turn * 180 / MathF.PI, 0));
        }
        for (; count < arrows.Count; count++) arrows[count].Actor.ActiveSelf = false;
    }

    MeshRenderer NewArrow()
    {
        var arrow = new Actor("Arrow");
        arrow.SetParent(Actor);
        return arrow.Add(GroundRings.Arrow(ring.Tint));
    }

    /// <param name="isCandy">The user walks by joystick.</param>
    public void Show(Vector3 centre, float reach, bool isCandy)
    {
        Reach = reach;
        (Transform.Position, Transform.LocalScale) = (centre, new(reach, 1, reach));
        ring.Tint = isCandy ? Palette.Flare500 : Palette.Turf500;
        MaterialValues.Everywhere.Set("_Avatar", new Vector4(centre, reach)).Set("_TownRadar", (isCandy ? Palette.Flare300 : Palette.Turf300).WithAlpha(0.16f));
    }
}
