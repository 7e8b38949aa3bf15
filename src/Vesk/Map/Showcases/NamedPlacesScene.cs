/*
 * Lays out the rows of the stadium table around a pretended device, seen from a camera that looks
 * steeply down. The position comes from a LocationManager with a dummy service, so the picture
 * doesn't depend on where the real device is.
 */
using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <summary>The stadiums of a table around the device, with their positions. A developer sees at once what lies where.</summary>
public sealed class NamedPlacesScene : Showcase
{
    public override string Name => "NamedPlaces";

    public override double Seconds => 4;

    public override void Build(Scene scene)
    {
        GameContent.Open();
        var light = TownLight.NewLighting();
        light.FogDensity = 0;
        TownLight.At(12, 0).Shine(light);
        // The eye is 440 up and 280 to the south, looking down by 58 degrees. Its middle ray meets
        // the ground 440 / tan 58 = 275 further north, which puts the device at the origin almost
        // in the centre.
        var eye = new Actor("Eye");
        (eye.Transform.Position, eye.Transform.Rotation) = (new(0, 440, -280), Angles.ToRotation(new(58, 0, 0)));
        eye.Add(new Camera { FieldOfView = 36, Near = 20, Far = 1900, Clear = CameraClear.Color, Background = Palette.Turf700, Lighting = light });
        scene.Add(eye);
        var device = new Actor("Device");
        device.Transform.LocalScale = new(5);
        device.Add(GroundRings.Disc(Palette.Turf400));
        scene.Add(device);
        scene.Add(LocationManager.Build(new LocationServiceDummy { DummyLatitude = 35.6812, DummyLongitude = 139.7671 }).Actor);
        var organizer = scene.Add(new Actor("Places")).Add(new MapObjectOrganizer { BaseObject = new(LocationSpot.Build) });
        // The index numbers the places from 0 in the order of the table, beside each row's own ID.
        organizer.Run(() => organizer.Show(StadiumLocationData.Table.ParamList.Select((row, i) => new TempLocation(i, row.ID, "", row.Location, row.Lat, row.Lon))));
    }
}
