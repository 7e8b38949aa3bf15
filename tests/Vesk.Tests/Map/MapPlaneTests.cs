/*
 * Checks that MapPlane turns places into metres around its origin, X to the east and Z to the
 * north, and back again.
 */
using Vesk.Map;

namespace Vesk.Tests.Map;

public sealed class MapPlaneTests
{
    [Theory]
    // A thousandth of a degree, where many people play.
    [InlineData(35.5, 139.7, 35.501, 139.701, 90.6, 111.3)]
    [InlineData(0, 0, -0.001, 0.001, 111.3, -111.3)]
    // Over the date line both ways.
    [InlineData(-17.8, 179.999, -17.8, -179.999, 212, 0)]
    [InlineData(-17.8, -179.999, -17.8, 179.999, -212, 0)]
    public void A_place_lies_so_many_metres_east_and_north(double latitude, double longitude, double toLatitude, double toLongitude, float east, float north)
    {
        // A thousandth of a degree is 111.3 metres north, but eastwards it shrinks with the
        // latitude: 111.3 * cos 35.5° = 90.6. Over the date line the short way counts, 0.002
        // degrees and not 359.998.
        var point = new MapPlane(new(latitude, longitude)).ToWorld(new(toLatitude, toLongitude));
        Assert.Equal(east, point.X, 0.1f);
        Assert.Equal(north, point.Z, 0.1f);
    }

    [Theory]
    [InlineData(50.955, 7.043)]
    [InlineData(-17.8, 179.9999)]
    [InlineData(0.00001, -0.00001)]
    [InlineData(84.99, 25)]
    public void There_and_back_is_the_same_place_to_the_centimetre(double latitude, double longitude)
    {
        var plane = new MapPlane(new(latitude, longitude));
        foreach (var way in new[] { new System.Numerics.Vector3(0, 0, 0), new(700, 0, -650), new(-0.5f, 0, 0.25f) })
            Assert.Equal(0, (plane.ToWorld(plane.ToPlace(way)) - way).Length(), 0.01f);
    }

    /// <summary>
    /// The origin is only about 111 metres short of 85 degrees, so 5000 metres north must stop
    /// exactly there.
    /// </summary>
    [Fact]
    public void Nobody_leaves_the_town_at_the_poles() =>
        Assert.Equal(85, new MapPlane(new(84.999, 0)).ToPlace(new(0, 0, 5000)).Latitude, 9);
}
