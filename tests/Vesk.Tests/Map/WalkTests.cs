/*
 * Moves a simulated device over the map scene and checks that the stadium icons, the avatar and
 * the map's coordinates agree with the plazas that TownPlan names. A test opens the map through
 * OpenMap, moves Walker, holds the joystick or taps, and steps frames until the map has followed.
 * Two places must be kept apart: Walker is where the device is, Here is where the map has the
 * user, and the candy and tapped ways let them differ. World positions count from an origin that
 * moves along, so places are compared in degrees or as distances.
 */
using System.Numerics;
using Kiln;
using Vesk.Map;
using Vesk.Town;

namespace Vesk.Tests.Map;

/// <summary>Somebody walks over the map while the real server tells what stands there.</summary>
public sealed class WalkTests : UserTest
{
    static readonly TownPlan town = new();

    static ZRMapMain Map => ZRMapMain.Instance!;

    static Walker Walker => DeviceLocation.Walker;

    [Fact]
    public void Stadiums_stand_where_they_belong_however_far_one_goes_and_open_when_one_is_there()
    {
        OpenMap();
        AssertAllStand();
        // Over more than one origin.
        for (var leg = 0; leg < 9; leg++)
        {
            // 300 steps of half a metre are 150 m, so nine legs lead 1350 m north. AssertAllStand
            // lets the avatar be at most 1001 units from the origin, so the origin has to move on
            // the way.
            for (var i = 0; i < 300; i++) Go(0, 0.5);
            AssertAllStand();
        }
        // The device was carried over the date line.
        Walker.MoveTo(-17.8, 179.9995);
        Step(2);
        // After a jump this long the origin must have come along within two frames, instead of the
        // avatar being sent far out.
        Assert.True(Map.AvaterController.Position.Length() < 1);
        AssertAllStand();
        // The start lies about 53 m west of the date line, so 150 m east crosses it and the
        // longitude must come out negative.
        for (var i = 0; i < 300; i++) Go(0.5, 0);
        AssertAllStand();
        Assert.True(Map.LatLng.Longitude < 0);

        var plaza = town.PlazasNear(Here, 1000)[0].Place;
        // 0.0003 degrees of latitude are about 33 m, so he stands just south of the plaza.
        Walker.MoveTo(plaza.Latitude - 0.0003, plaza.Longitude);
        StepUntil(() => Map.Stadiums.Icons.Any(icon => icon.IsStadiumEnterable) && Locks == 0);
        Scenes.Learn(new Bare(SceneNames.StadiumMenu));
        Tap(Map.Stadiums.Icons.First(icon => icon.IsStadiumEnterable).Transform.Position + new Vector3(0, 3, 0));
        StepUntil(() => Scenes.IsLoaded(SceneNames.StadiumMenu));
        // Entering the stadium ends the map, so Map and Here can't be used from this point on.
        Assert.Null(ZRMapMain.Instance);
        Assert.Equal(0, WorldManager.GetCurrentStadiumInfo().Latitude - plaza.Latitude, 5);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(90, 0)]
    [InlineData(-89.99, 180)]
    [InlineData(84.9999, -180)]
    public void Whoever_is_at_the_end_of_the_earth_can_still_walk(double latitude, double longitude)
    {
        Walker.MoveTo(latitude, longitude);
        OpenMap();
        StepUntil(() => Locks == 0);
        for (var i = 0; i < 200; i++)
        {
            // The sign turns the walk towards the equator from either pole, one metre per frame.
            // Only the latitude changes, because a metre east has no usable length in degrees at
            // the pole.
            Walker.MoveTo(latitude - Math.Sign(latitude) * i / 111319.5, longitude);
            Step();
            Assert.True(Map.AvaterController.Position.Length() <= 1001);
        }
        Assert.Equal(Walker.Latitude, Map.LatLng.Latitude, 6);
        Assert.Empty(Errors);
    }

    [Fact]
    public void With_a_candy_the_joystick_carries_him_on_while_the_device_stays()
    {
        OpenMap();
        StepUntil(() => Locks == 0);
        WorldManager.Instance!.SetMovingCandyTime(Time.UtcNow.AddHours(1));
        Step(2);
        var (device, from) = (new Place(Walker.Latitude, Walker.Longitude), Here);
        var stick = Scenes.First<MapMovingController>()!;
        stick.OnPointerDown(new() { Pointer = 0, Place = stick.Rect.ScreenCenter() + new Vector2(0, 500) });
        Step(60);
        stick.OnPointerUp(new() { Pointer = 0, Place = default });
        var way = from.DistanceTo(Here);
        // 250 / 3.6 is about 69.4, so the 60 frames must carry him between 67.4 and 71.4 m.
        Assert.Equal(250 / 3.6, way, 2.0);
        Step(30);
        Assert.Equal(way, from.DistanceTo(Here), 0.01);
        Assert.Equal(device, new Place(Walker.Latitude, Walker.Longitude));
        Assert.NotNull(ZRMapMain.ReadPlace(LocalSaveDataManager.LoadString("LatLng")));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_press_on_the_street_leads_there_and_a_menu_ends_the_way()
    {
        OpenMap();
        StepUntil(() => Locks == 0);
        var from = Here;
        // Kept in degrees, since a world position would lose its meaning if the origin moved
        // during the walk.
        var street = Map.FromVector3ToLatLng(Map.AvaterController.Position + new Vector3(0, 0, 30));
        Tap(Map.FromLatLngToVector3(street));
        StepUntil(() => Here.DistanceTo(new(street.Latitude, street.Longitude)) < 0.5);
        Assert.Equal(30, from.DistanceTo(Here), 1.0);

        // The second way is 100 units long, so he is still walking when the menu opens after 30
        // frames.
        Tap(Map.AvaterController.Position + new Vector3(0, 0, 100));
        Step(30);
        Doors.Visit(SceneNames.MainMenu).Forget();
        StepUntil(() => !Walker.TakesKeys);
        var place = Here;
        Step(30);
        Assert.True(place.DistanceTo(Here) < 0.5);
    }

    static Place Here => new(Map.LatLng.Latitude, Map.LatLng.Longitude);

    /// <summary>
    /// Returns once the map is loaded, though locks may still be held. Tests that tap or steer wait
    /// for Locks == 0 themselves.
    /// </summary>
    void OpenMap()
    {
        Doors.SkipsNotices = true;
        SignIn(SceneNames.Map);
        StepUntil(() => ZRMapMain.Instance is { IsMapInitializeLoad: true });
        KilnSceneManager.Instance.Adopt(SceneNames.Map);
    }

    static void Tap(Vector3 point)
    {
        var place = Map.MapOrbit.MainCamera.WorldToScreen(point);
        Map.Touch.Tapped!(new(place.X, place.Y));
    }

    /// <summary>Goes this many metres east and north, in one frame.</summary>
    void Go(double east, double north)
    {
        // A degree of latitude is taken as 111319.5 m. A degree of longitude shrinks with the
        // cosine of the latitude: at 60 degrees, one metre east takes twice as many degrees as at
        // the equator.
        Walker.MoveTo(Walker.Latitude + north / 111319.5, Walker.Longitude + east / 111319.5 / Math.Cos(Walker.Latitude * Math.PI / 180));
        Step();
    }

    /// <summary>Each plaza around has its stadium, once, as far from the user as it is on earth.</summary>
    void AssertAllStand()
    {
        StepUntil(() => town.PlazasNear(Here, 300).All(plaza => IconsAt(plaza).Length == 1));
        foreach (var plaza in town.PlazasNear(Here, 300))
            Assert.Equal(plaza.Place.DistanceTo(Here), Vector3.Distance(IconsAt(plaza)[0].Transform.Position, Map.FromLatLngToVector3(Map.LatLng)), 1.0);
        Assert.True(Map.AvaterController.Position.Length() <= 1001);
    }

    /// <summary>
    /// Icons within a metre of the plaza count as its own, so a length of 2 means that a stadium
    /// was set up twice.
    /// </summary>
    static StadiumIcon[] IconsAt(Plaza plaza) => [.. Map.Stadiums.Icons.Where(icon => new Place(icon.Place.Latitude, icon.Place.Longitude).DistanceTo(plaza.Place) < 1)];
}
