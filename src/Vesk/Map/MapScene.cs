/*
 * Builds the actors of the map in one pass and passes the working parts to a ZRMapMain, which ties
 * them together. The map doesn't begin here: the MapSceneController added at the end holds the
 * ZRMapMain and starts it once the scene runs. Town and ZRMapMain need each other, so the order in
 * which they are made matters.
 */
using Vesk.Content.People;
using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <summary>The town with the user in its middle. What lies over it is in <see cref="MapUIScene"/>.</summary>
sealed class MapScene : SceneRecipe
{
    public override string Name => SceneNames.Map;

    public override void Build(Scene scene)
    {
        var figure = SoccerPlayer.Create(detail: Detail.Far, hasShadow: false);
        var disc = new Actor("Disc");
        disc.Add(GroundRings.Disc(Palette.Turf500));
        var user = new Actor("Avatar").With(disc, figure.Actor);
        // Both components sit on the actor that holds the disc and the figure, and the orbit below
        // targets that same actor's transform.
        var avatar = user.Add(new ZRMapAvaterController { MoveAvatar = user.Add(new MoveAvatar { SoccerPlayer = figure, Disc = disc.Transform }) });

        var eye = new Actor("MapCamera");
        var light = TownLight.NewLighting();
        eye.Add(new Camera { FieldOfView = 36, Near = 20, Far = 1900, Depth = -50, Clear = CameraClear.Color, Lighting = light });
        var orbit = eye.Add(new ZRMapOrbit { Target = user.Transform });
        var horizon = new Actor("Horizon");
        horizon.Add(Horizon.Build());
        orbit.Horizon = horizon;
        var touch = MapTouch.Build(orbit);

        var radar = CircleRadar.Build();

        var stadiums = new Actor("Stadiums").Add<StadiumController>();

        // Declared ahead of the town because the town's lambda captures it, while the map in turn
        // needs the finished town. The lambda reads the variable only when it is called, so
        // ToWorld must not run before the assignment below.
        ZRMapMain? map = null;
        var town = new Actor("Town").Add(new TownView { ToWorld = place => map!.FromLatLngToVector3(new(place.Latitude, place.Longitude)) });
        map = new Actor(nameof(ZRMapMain)).Add(new ZRMapMain { AvaterController = avatar, MapOrbit = orbit, Town = town, Touch = touch.Actor.Get<MapTouch>()!, Light = light, Radar = radar, Stadiums = stadiums });
        scene.Add(touch.Actor);
        scene.Add(user);
        scene.Add(eye);
        scene.Add(horizon);
        scene.Add(town.Actor);
        scene.Add(radar.Actor);
        scene.Add(stadiums.Actor);
        scene.Add(map.Actor);
        scene.Add(new Actor(nameof(MapSceneController))).Add(new MapSceneController { Map = map });
    }
}
