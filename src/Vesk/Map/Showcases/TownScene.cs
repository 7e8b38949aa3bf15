/*
 * Shows the town around one fixed place, with hour, night and camera given by the small classes at
 * the end. Build makes that place the origin of a MapPlane, through which the TownView converts
 * its positions. A Looker then asks the town every frame to show the place, and IsReady stays
 * false until Build has run and the town reports that it is ready.
 */
using System.Numerics;
using Vesk.Content.Scenery;
using Vesk.Town;

namespace Vesk.Map;

/// <summary>The town as it looks from above at some hour, without the game around it.</summary>
public abstract class TownScene(string name, double hour, float night, float distance = 345, float pitch = 37) : Showcase
{
    static readonly LatLng place = new(50.95500, 7.04318);

    TownView? town;

    public override string Name => name;

    public override double Seconds => 6;

    public override bool IsReady => town is { IsReady: true };

    public override void Build(Scene scene)
    {
        GameContent.Open();
        var plane = new MapPlane(place);
        var light = TownLight.NewLighting();
        TownLight.At(hour, night).Shine(light);
        MaterialValues.Everywhere.Set("_Avatar", new Vector4(0, 0, 0, 60)).Set("_TownDrift", Vector4.Zero).Set("_TownSite", Vector4.Zero).Set("_TownRadar", Palette.Turf400.WithAlpha(0.16f));
        var eye = new Actor("Eye");
        var turn = Angles.ToRotation(new(pitch, 0, 0));
        eye.Transform.Position = Vector3.Transform(new(0, 0, -distance), turn);
        // The eye's position is turned about the origin by the full pitch, but its view is then
        // raised by 7.5 degrees. At a pitch of 37 it looks down by 29.5, so the origin lies below
        // the middle of the picture.
        eye.Transform.Rotation = turn * Angles.ToRotation(new(-7.5f, 0, 0));
        eye.Add(new Camera { FieldOfView = 36, Near = 20, Far = 1900, Clear = CameraClear.Color, Background = light.FogColor, Lighting = light });
        scene.Add(eye);
        // Of the views below, only the one at dusk is low enough for this, with a pitch of 14.
        if (pitch < 28) scene.Add(new Actor("Horizon")).Add(Horizon.Build());
        town = scene.Add(new Actor("Town")).Add(new TownView { ToWorld = at => plane.ToWorld(new(at.Latitude, at.Longitude)), HasLamps = night > 0.5f });
        scene.Add(new Actor("Walker")).Add(new Looker { Town = town });
    }

    sealed class Looker : Component
    {
        public required TownView Town { get; init; }

        protected override void Update() => Town.Show(new Place(place.Latitude, place.Longitude));
    }
}

public sealed class TownByDayScene() : TownScene("TownByDay", 12, 0);

public sealed class TownByNightScene() : TownScene("TownByNight", 22, 1);

/// <summary>
/// The eye is only 150 * sin 14 = 36 units up, against 345 * sin 37 = 208 in the other two. Night
/// is 0, so the lamps stay off.
/// </summary>
public sealed class TownAtDuskScene() : TownScene("TownAtDusk", 17.5, 0, 150, 14);
