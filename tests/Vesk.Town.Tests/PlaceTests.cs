/*
 * Checks the geometry beneath the town: distances in metres, the grid of tiles, and the area a
 * place belongs to. The expected values are fixed numbers, so a change in the projection shows up
 * here.
 */
namespace Vesk.Town.Tests;

public class PlaceTests
{
    /// <summary>
    /// A thousandth of a degree is 111.3 m along a meridian, but only 111.3 * cos(35.5°) = 90.6 m
    /// eastward at that latitude. The third row crosses the 180° meridian and must take the short
    /// way.
    /// </summary>
    [Theory]
    [InlineData(35.5, 139, 35.501, 139, 111.3)]
    [InlineData(35.5, 139, 35.5, 139.001, 90.6)]
    [InlineData(-17, 179.9995, -17, -179.9995, 106.5)]
    [InlineData(0, 0, 0, 180, 20037508.3)]
    public void Distances(double latitude, double longitude, double otherLatitude, double otherLongitude, double metres) =>
        Assert.Equal(metres, new Place(latitude, longitude).DistanceTo(new(otherLatitude, otherLongitude)), 0.1);

    /// <summary>
    /// The grid has 65536 tiles a side, with y growing southward. Longitude 180 wraps to x 0, and
    /// the poles are held to the rows 0 and 65535.
    /// </summary>
    [Theory]
    [InlineData(0, -180, 0, 32768)]
    [InlineData(0.001, 179.9999, 65535, 32767)]
    [InlineData(0.001, 180, 0, 32767)]
    [InlineData(90, 0, 32768, 0)]
    [InlineData(-90, 0, 32768, 65535)]
    [InlineData(50.94, 6.96, 34035, 21957)]
    public void Every_place_has_a_tile(double latitude, double longitude, int x, int y)
    {
        var tile = TileId.At(new(latitude, longitude));
        Assert.Equal(new TileId(x, y), tile);
        Assert.Equal(tile, TileId.At(tile.PlaceAt(0.5, 0.5)));
        // Going one tile diagonally and back must also work from the edges of the grid.
        Assert.Equal(tile, tile.Neighbour(1, 1).Neighbour(-1, -1));
    }

    /// <summary>
    /// The city serves only as the message of a failure.
    /// </summary>
    [Theory]
    [InlineData("Tokyo", 35.7, 139.7, 1), InlineData("Seoul", 37.6, 127, 1), InlineData("Taipei", 25, 121.6, 1), InlineData("Melbourne", -37.8, 145, 1), InlineData("Dubai", 25.2, 55.3, 1)]
    [InlineData("London", 51.5, -0.1, 2), InlineData("Cologne", 50.9, 7, 2), InlineData("Rome", 41.9, 12.5, 2), InlineData("Málaga", 36.7, -4.4, 2), InlineData("Ankara", 39.9, 32.9, 2)]
    [InlineData("Rio", -22.9, -43.2, 3), InlineData("Medellín", 6.2, -75.6, 3), InlineData("Ushuaia", -54.8, -68.3, 3), InlineData("Guayaquil", -2.2, -79.9, 3)]
    [InlineData("Chicago", 41.9, -87.6, 4), InlineData("Havana", 23.1, -82.4, 4), InlineData("San José", 9.9, -84.1, 4), InlineData("Seattle", 47.6, -122.3, 4)]
    [InlineData("Cairo", 30, 31.2, 5), InlineData("Casablanca", 33.6, -7.6, 5), InlineData("Accra", 5.6, -0.2, 5), InlineData("Addis Ababa", 9, 38.7, 5), InlineData("Durban", -29.9, 31, 5)]
    public void Every_city_has_an_area_of_football(string city, double latitude, double longitude, int area) =>
        Assert.True(new Plaza(0, new(latitude, longitude)).Area == area, city);
}
