/*
 * Tests the way from a raw device position to what the map shows: headings, restarts after a
 * failure, distances and their texts, and named places fetched over HTTP. Provide puts a
 * LocationManager around a chosen service into the scene, where StepSeconds then drives it. The
 * place list comes from a small TCP server inside the test, and its entries are laid out around
 * the provider's first position.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Kiln;
using Vesk.Map;

namespace Vesk.Tests.Map;

/// <summary>Where the device is, which way it goes, and what lies around it.</summary>
public sealed class LocationTests : UiTest
{
    /// <summary>
    /// The place lies 0.0009 degrees north of the dummy device's start, about 100 metres; the last
    /// test expects it at Z = 10, a tenth of that.
    /// </summary>
    const string List = """[{"id": 7, "unique": "a", "address": "1-9-1", "name": "蛍球技場", "latitude": 35.5009, "longitude": 139.5}]""";

    [Theory]
    [InlineData(0.0001, 0, 0)]
    [InlineData(0.0001, 0.00012286, 45)]
    [InlineData(0, 0.0001, 90)]
    [InlineData(-0.0001, 0, 180)]
    [InlineData(0, -0.0001, 270)]
    public void The_heading_follows_from_the_last_places(double north, double east, float heading)
    {
        // The diagonal case goes further in longitude because a degree east is shorter here:
        // 0.00012286 * cos 35.5° is about 0.0001.
        var device = new LocationServiceDummy();
        var provider = Provide(device);
        var news = new List<MyLocationInfo>();
        provider.OnLocationUpdated += news.Add;
        for (var i = 0; i < 12; i++)
        {
            StepSeconds(1.05);
            device.DummyLatitude += north;
            device.DummyLongitude += east;
        }
        Assert.Equal(new LatLng(35.5, 139.5), provider.BaseLocation);
        Assert.All(news, info => Assert.True(info.IsLocationUpdated));
        // Shifts the range to start at -0.4, so that a north read as 359.8 becomes -0.2 and still
        // lies within half a degree of 0.
        Assert.Equal(heading, (news[^1].UserHeading + 360.4f) % 360 - 0.4f, 0.5f);
        // Standing still keeps the last direction.
        StepSeconds(3);
        Assert.False(news[^1].IsLocationUpdated);
        Assert.Equal(heading, (news[^1].UserHeading + 360.4f) % 360 - 0.4f, 0.5f);
    }

    [Fact]
    public void A_service_that_fails_is_started_again()
    {
        var provider = Provide(new LocationServiceKiln());
        var failures = 0;
        provider.OnLocationFailure += () => failures++;
        StepSeconds(1.5);
        Assert.Equal((0, LocationStatus.Running), (failures, DeviceLocation.Status));
        // Stopped behind the provider's back, the service must be reported once as failed and be
        // running again three seconds later.
        DeviceLocation.Stop();
        StepSeconds(3);
        Assert.Equal((1, LocationStatus.Running), (failures, DeviceLocation.Status));
    }

    [Theory]
    [InlineData(35.5, 139.7, 35.501, 139.7, 110.95, 0)]
    [InlineData(35.5, 139.7, 35.5, 139.701, 90.73, 90)]
    [InlineData(-17.8, 179.9995, -17.8, -179.9995, 106.01, 90)]
    public void Distances_and_directions_hold_on_the_whole_earth(double latitude, double longitude, double toLatitude, double toLongitude, double metres, double direction)
    {
        // In the last case the longitudes differ by 359.999 degrees as numbers but by 0.001 on the
        // earth, hence 106 metres and not a way around the globe.
        var (from, to) = (new LatLng(latitude, longitude), new LatLng(toLatitude, toLongitude));
        Assert.Equal(metres, LocationUtility.GetDistance(from, to), 0.05);
        Assert.Equal(direction, LocationUtility.GetDirection(from, to), 0.01);
        Assert.InRange(Math.Abs(LocationUtility.GetDistance(from, to, isBessel: true) - metres), 0, metres * 0.001);
    }

    [Theory]
    [InlineData(100, "328ft", "320ft")]
    [InlineData(160.9, "528ft", "520ft")]
    [InlineData(1000, "0.6mi", "0.6mi")]
    [InlineData(1610, "1mi", "1mi")]
    public void Feet_and_miles_are_short_too(double metres, string text, string rounded) =>
        Assert.Equal((text, rounded), (LocationUtility.GetDistanceStringMile(metres).Replace(',', '.'), LocationUtility.GetDistanceStringMile(metres, 20).Replace(',', '.')));

    /// <summary>
    /// A sector is 45 degrees wide and owns its upper edge: 22.5 is still north, and 337.5 is still
    /// north-west.
    /// </summary>
    [Theory]
    [InlineData(22.5, "北")]
    [InlineData(22.6, "北東")]
    [InlineData(337.5, "北西")]
    [InlineData(337.6, "北")]
    [InlineData(double.NaN, "ナゾ")]
    public void Directions_have_names(double degrees, string name) => Assert.Equal(name, LocationUtility.GetHougaku(degrees));

    [Theory]
    [InlineData(35.6812, 35, 40, 52)]
    [InlineData(9.99999, 10, 0, 0)]
    [InlineData(-0.25, -1, 45, 0)]
    public void Degrees_have_sixty_minutes(double value, int degree, int minute, int second)
    {
        // Degrees are rounded down and minutes count upwards from there, so -0.25 is -1 degree and
        // 45 minutes. 9.99999 has 59.96 seconds, which carry over to a full 10 degrees.
        Assert.Equal((degree, minute, second), LocationUtility.ConvToSexagesimal(value));
        // Whole seconds lose up to half a second, about 0.00014 degrees, which the tolerance
        // covers.
        Assert.Equal(value, LocationUtility.ConvToDecimal(degree, minute, second), 0.0002);
    }

    [Fact]
    public void Named_places_stand_around_the_first_fix_and_a_bad_answer_changes_none()
    {
        // Served in this order: a good list, an object where a list belongs, and JSON that breaks
        // off.
        var answers = new Queue<string>([List, "{}", "[7"]);
        // Port 0 lets the system pick a free one, which LocalEndpoint then names in the URL.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var asked = "";
        var access = Scene.Add(new Actor("Access")).Add(new LocationDataAccess { URL = $"http://{server.LocalEndpoint}/places" });
        Load(isLoaded: true);
        Assert.Contains("GET /places?sheetName=Locations", asked);
        Load(isLoaded: false);
        Load(isLoaded: false);
        // Both bad answers end with Loaded false, yet the list from the first one is still there.
        Assert.Equal("蛍球技場", access.Locations.Single().Name);

        Provide(new LocationServiceDummy());
        var organizer = Scene.Add(new Actor("Places")).Add(new MapObjectOrganizer { BaseObject = new(LocationSpot.Build) });
        organizer.Run(() => organizer.Show(access.Locations));
        StepSeconds(2);
        Assert.Equal(10, organizer.Items.Single().Transform.LocalPosition.Z, 0.1f);
        var spot = organizer.Items[0];
        organizer.ReturnAll();
        Assert.False(spot.Actor.Active);
        // A returned item is switched off and kept, and the next Rent hands out the same one.
        Assert.Same(spot, organizer.Rent());

        void Load(bool isLoaded)
        {
            // AcceptTcpClient blocks, so the server side needs its own thread while this one goes
            // on stepping the scene.
            var answering = Task.Run(Answer);
            access.Flush();
            for (var i = 0; i < 500 && access.Loading; i++)
            {
                Step();
                Thread.Sleep(5);
            }
            // Passes on an exception from the server side, which would otherwise be lost in the
            // task.
            answering.Wait();
            Assert.Equal((false, isLoaded), (access.Loading, access.Loaded));
        }

        void Answer()
        {
            using var client = server.AcceptTcpClient();
            var stream = client.GetStream();
            var request = new byte[2000];
            asked = Encoding.UTF8.GetString(request, 0, stream.Read(request));
            // Content-Length counts bytes, not characters, and the Japanese name takes three bytes
            // a character; so the body is encoded first.
            var body = Encoding.UTF8.GetBytes(answers.Dequeue());
            stream.Write(Encoding.UTF8.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n"));
            stream.Write(body);
        }
    }

    DefaultLocationProvider Provide(ILocationService service)
    {
        var manager = LocationManager.Build(service);
        Scene.Add(manager.Actor);
        return manager.Provider;
    }
}
