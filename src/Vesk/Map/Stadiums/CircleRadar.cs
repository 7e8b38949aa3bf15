using System.Numerics;
using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <summary>The ring around the user, as wide as he reaches.</summary>
sealed class CircleRadar : Component
{
    readonly MeshRenderer ring;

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

    /// <param name="isCandy">The user walks by joystick.</param>
    public void Show(Vector3 centre, float reach, bool isCandy)
    {
        Reach = reach;
        (Transform.Position, Transform.LocalScale) = (centre, new(reach, 1, reach));
        ring.Tint = isCandy ? Palette.Flare500 : Palette.Turf500;
        MaterialValues.Everywhere.Set("_Avatar", new Vector4(centre, reach)).Set("_TownRadar", (isCandy ? Palette.Flare300 : Palette.Turf300).WithAlpha(0.16f));
    }
}
