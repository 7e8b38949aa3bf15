/*
 * Checks where TownPlan puts plazas, the sites of stadiums: close to any place, at fixed spots
 * with fixed ids, and clear of streets and houses. The tests go through PlazasNear, PlazasOn and
 * FindPlaza, which must agree with each other. PointOf turns a plaza's place into the coordinates
 * of its tile to compare it with the drawn shapes.
 */
using System.Numerics;
using Vesk.Town.Tests.Data;

namespace Vesk.Town.Tests;

public class PlazaTests
{
    readonly TownPlan plan = new();

    [Fact]
    public void A_stadium_is_never_far()
    {
        // The fixed seed repeats the same places on each run.
        var dice = new Random(7);
        for (var i = 0; i < 100; i++)
        {
            // The arcsine of an even spread gives places spread evenly by surface instead of
            // crowding at the poles. The factor keeps latitudes within about 81.9 degrees.
            var place = new Place(Math.Asin(dice.NextDouble() * 1.98 - 0.99) / Math.PI * 180, dice.NextDouble() * 360 - 180);
            Assert.True(plan.PlazasNear(place, 900).Count > 0, $"There is no stadium near {place}.");
        }
    }

    /// <summary>Users own stadiums and call them home, so a change of the town must leave them where they are.</summary>
    [Theory]
    [InlineData(50.94, 6.96, 60885456420883, 50.939997, 6.963833)]
    [InlineData(35.68, 139.765, 42649025321492, 35.682417, 139.765288)]
    [InlineData(-17, 179.9999, 18446723749924306944, -17.001758, 179.999971)]
    public void Stadiums_stay_where_they_are(double latitude, double longitude, ulong id, double plazaLatitude, double plazaLongitude)
    {
        // The nearest plaza comes first.
        var plaza = plan.PlazasNear(new(latitude, longitude), 900)[0];
        Assert.Equal(id, plaza.Id);
        Assert.Equal(0, plaza.Place.DistanceTo(new(plazaLatitude, plazaLongitude)), 0.5);
        // A fresh plan must find the plaza from its id alone, without anything the first plan has
        // worked out.
        Assert.Equal(plaza, new TownPlan().FindPlaza(id));
    }

    [Theory]
    [InlineData(ulong.MaxValue), InlineData(0x8000_0000_0000_0000), InlineData(0x0000_0001_FFFF_FFFF)]
    public void Foreign_ids_have_no_plaza(ulong id) => Assert.Null(plan.FindPlaza(id));

    [Theory]
    [MemberData(nameof(TownTileTests.Places), MemberType = typeof(TownTileTests))]
    public void Plazas_have_room_for_a_stadium(double latitude, double longitude)
    {
        var middle = TileId.At(new(latitude, longitude));
        var found = new List<Plaza>();
        // Takes the 5 by 5 tiles around the middle one.
        foreach (var id in from east in Enumerable.Range(-2, 5) from north in Enumerable.Range(-2, 5) select middle.Neighbour(east, north))
        {
            var tile = plan.Tile(id);
            foreach (var plaza in plan.PlazasOn(id))
            {
                found.Add(plaza);
                var point = PointOf(plaza, tile);
                Assert.True(tile.Holds(point));
                Assert.Contains(tile.Grounds, ground => ground.Kind == GroundKind.Stadium && ground.Rings[0].Holds(point));
                // The distance runs to the middle line of the street, so half its width is added
                // to the 30 m.
                Assert.DoesNotContain(tile.Streets, street => street.Line.DistanceTo(point) < 30 + street.Kind.Width() / 2);
                Assert.DoesNotContain(tile.Buildings, house => house.Footprint.Any(corner => Vector2.Distance(corner, point) < 33));
            }
        }
        Rules.Unique(found.Select(plaza => plaza.Id));

        var centre = middle.PlaceAt(0.5, 0.5);
        var reach = 2 * middle.Size;
        // The block reaches 2.5 tiles from the centre, so a reach of 2 tiles stays inside it and
        // found can serve as the full list to compare with.
        var near = found.Select(plaza => (plaza.Id, Distance: plaza.Place.DistanceTo(centre))).Where(plaza => plaza.Distance <= reach);
        Assert.Equal(near.OrderBy(plaza => plaza.Distance).Select(plaza => plaza.Id), plan.PlazasNear(centre, reach).Select(plaza => plaza.Id));
    }

    /// <summary>
    /// Interpolates between two opposite corners of the tile: a plaza halfway in both directions
    /// lands at half of Size, with y growing northward.
    /// </summary>
    static Vector2 PointOf(Plaza plaza, TownTile tile)
    {
        Place low = tile.Id.PlaceAt(0, 0), high = tile.Id.PlaceAt(1, 1);
        return tile.Size * new Vector2(
            (float)((plaza.Place.Longitude - low.Longitude) / (high.Longitude - low.Longitude)),
            (float)((plaza.Place.Latitude - low.Latitude) / (high.Latitude - low.Latitude)));
    }
}
