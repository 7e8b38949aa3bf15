using Vesk.Map;

namespace Vesk.Tests.Map;

public sealed class StadiumQueryTests
{
    static readonly LatLng place = new(50.955, 7.043);
    static readonly DateTime time = new(2026, 5, 1, 12, 0, 0, DateTimeKind.Utc);

    [Theory]
    [InlineData(0, 0, false, false)]
    // By place.
    [InlineData(219, 1, false, false)]
    [InlineData(221, 1, false, true)]
    // By what the server has said.
    [InlineData(0, 9, true, false)]
    [InlineData(0, 10, true, true)]
    [InlineData(0, 10, false, false)]
    // By age, and when somebody has set the clock back.
    [InlineData(0, 600, false, true)]
    [InlineData(0, -5, false, true)]
    public void News_grow_old(double metres, int seconds, bool wasPushed, bool isOld) =>
        Assert.Equal(isOld, new StadiumQuery(place, time).IsOld(place with { Latitude = place.Latitude + metres / 111319.5 }, time.AddSeconds(seconds), wasPushed));

    [Theory]
    [InlineData("(35.5, 139.7)", 35.5, 139.7)]
    [InlineData("(-17.8, -179.9)", -17.8, -179.9)]
    [InlineData("", null, null)]
    [InlineData("(35,5, 139,7)", null, null)]
    [InlineData("(91, 0)", null, null)]
    [InlineData("(NaN, 1)", null, null)]
    public void A_stored_place_is_read_whatever_the_language_or_counts_as_absent(string text, double? latitude, double? longitude) =>
        Assert.Equal(latitude == null ? (LatLng?)null : new(latitude.Value, longitude!.Value), ZRMapMain.ReadPlace(text));

    [Theory]
    [InlineData(10, 90, 16)]
    [InlineData(20, 90, 2)]
    [InlineData(3, -90, 21)]
    // From one side of the date line to the other it is a short way.
    [InlineData(12, 359, 11.93)]
    public void With_a_candy_the_hour_is_that_of_the_place(double hour, double degreesEast, double there) => Assert.Equal(there, ZRMapMain.HourAt(hour, degreesEast), 0.01);
}
