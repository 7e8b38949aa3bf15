/*
 * Checks what must hold for generated town tiles wherever they lie: neighbours agree along their
 * shared border, streets join others, houses keep clear of streets, rivers and each other, and the
 * result does not depend on the order or thread of the requests. The theories run over the same
 * list of places, each turned into a tile by its coordinates. Crossings reduces a tile to the
 * sorted points where its lines meet one border, which makes two tiles comparable without matching
 * their shapes.
 */
using System.Numerics;

namespace Vesk.Town.Tests;

public class TownTileTests
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so a plan is shared only within one case.
    /// </summary>
    readonly TownPlan plan = new();

    /// <summary>Where something could go wrong: rivers, seams of the grid and of the globe, small tiles.</summary>
    public static TheoryData<double, double> Places => new()
    {
        { 0.001, 10 }, { 50.94, 6.96 }, { 35.68, 139.765 }, { 64.15, -21.9 }, { -33.9, 18.42 }, { 84.9, 100 },
        { 41.6248, 2.2 }, // Between two bands of the street grid.
        { -17, 179.9999 },
    };

    [Theory]
    [MemberData(nameof(Places))]
    public void Everything_goes_on_next_door(double latitude, double longitude)
    {
        var id = TileId.At(new(latitude, longitude));
        // Four tiles, each compared with its eastern and northern neighbour, give eight borders
        // around the place.
        foreach (var (east, north) in new[] { (0, 0), (1, 0), (0, 1), (1, 1) })
        {
            var tile = plan.Tile(id.Neighbour(east, north));
            AssertSame(Crossings(tile, tile.Size, point => point), Crossings(plan.Tile(id.Neighbour(east + 1, north)), 0, point => point));
            // Swapping x and y turns the northern border into an eastern one, so Crossings only
            // needs to handle a fixed x.
            AssertSame(Crossings(tile, tile.Size, Turned), Crossings(plan.Tile(id.Neighbour(east, north + 1)), 0, Turned));
        }

        static Vector2 Turned(Vector2 point) => new(point.Y, point.X);

        static void AssertSame((string Kind, float At)[] here, (string Kind, float At)[] there)
        {
            // Two empty lists would agree and prove nothing.
            Assert.NotEmpty(here);
            // This also ensures equal counts, without which Zip would silently drop the surplus.
            Assert.Equal(here.Select(crossing => crossing.Kind), there.Select(crossing => crossing.Kind));
            Assert.All(here.Zip(there), pair => Assert.Equal(pair.First.At, pair.Second.At, 0.0002f));
        }
    }

    /// <summary>Where ways, banks and walls cross a border of the tile, as shares of its length.</summary>
    static (string Kind, float At)[] Crossings(TownTile tile, float border, Func<Vector2, Vector2> turn)
    {
        var lines = tile.Streets.Select(street => ($"{street.Kind} {street.IsBridge}", street.Line))
            .Concat(tile.Grounds.SelectMany(ground => ground.Rings.Select(ring => ($"{ground.Kind}", Closed(ring)))))
            .Concat(tile.Buildings.Select(house => ($"{house.Id} {house.Use} {house.Height}", Closed(house.Footprint))));
        // A pair of points counts when exactly one lies below the border, so the division is never
        // by zero and a point right on the border is not counted twice as a line passes through.
        // From (90, 20) to (110, 40) with border and size 100, the share is (20 + 10 / 20 * 20) /
        // 100 = 0.3. Shares outside 0 to 1 lie beyond this tile's side and are dropped. Sorting by
        // kind, then share, lets both sides be compared pairwise.
        return [.. from line in lines
                   let points = line.Item2.Select(turn).ToArray()
                   from pair in points.Zip(points.Skip(1))
                   where pair.First.X < border != pair.Second.X < border
                   let at = (pair.First.Y + (border - pair.First.X) / (pair.Second.X - pair.First.X) * (pair.Second.Y - pair.First.Y)) / tile.Size
                   where at is > 0 and < 1
                   orderby line.Item1, at
                   select (line.Item1, at)];

        // Rings do not repeat their first point, so the closing edge has to be added.
        static Vector2[] Closed(Vector2[] ring) => [.. ring, ring[0]];
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void No_street_ends_in_a_field(double latitude, double longitude)
    {
        var tile = plan.Tile(TileId.At(new(latitude, longitude)));
        // An end is joined when it lies within half the width of another street, anywhere along
        // that street. Ends outside the tile are left out.
        var loose = from street in tile.Streets
                    from end in new[] { street.Line[0], street.Line[^1] }
                    where tile.Holds(end) && !tile.Streets.Any(other => other != street && other.Line.DistanceTo(end) < other.Kind.Width() / 2)
                    select (street.Kind, end);
        Assert.Empty(loose);
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void Houses_stand_free(double latitude, double longitude)
    {
        var tile = plan.Tile(TileId.At(new(latitude, longitude)));
        var river = tile.Grounds.Where(ground => ground.Kind == GroundKind.River).SelectMany(ground => ground.Rings).ToArray();
        // Touching is allowed: a corner exactly half a street's width from its middle line passes.
        var blocked = from house in tile.Buildings
                      from corner in house.Footprint
                      where tile.Streets.Any(street => street.Line.DistanceTo(corner) < street.Kind.Width() / 2)
                          || river.Any(ring => ring.Holds(corner))
                          || tile.Buildings.Any(other => other != house && other.Footprint.Holds(corner))
                      select (house.Id, corner);
        Assert.Empty(blocked);
    }

    [Fact]
    public void Each_house_is_drawn_once()
    {
        var middle = TileId.At(new(50.94, 6.96));
        // A house in the middle tile may have its centre next door, so the eight tiles around it
        // are searched as well.
        var tiles = from east in Enumerable.Range(-1, 3) from north in Enumerable.Range(-1, 3) select plan.Tile(middle.Neighbour(east, north));
        var owners = tiles.SelectMany(tile => tile.Buildings.Where(house => tile.Holds(house.Centre))).CountBy(house => house.Id).ToDictionary();
        // A house whose centre no tile claims has no entry, and the lookup fails the test.
        Assert.All(plan.Tile(middle).Buildings, house => Assert.Equal(1, owners[house.Id]));
    }

    [Fact]
    public async Task The_town_is_the_same_for_everybody()
    {
        var ids = Enumerable.Range(0, 12).Select(east => TileId.At(new(35.68, 139.765)).Neighbour(east, 0)).ToArray();
        // Each tile comes from a fresh plan, so nothing made earlier can influence it.
        var alone = ids.Select(id => Print(new TownPlan().Tile(id)));
        // One shared plan is asked from several threads and in reverse order. WhenAll keeps the
        // order of its tasks, so reversing the results lines them up again.
        var together = await Task.WhenAll(ids.Reverse().Select(id => Task.Run(() => Print(plan.Tile(id)))));
        Assert.Equal(alone, together.Reverse());

        // Vector2 keeps X and Y in fields; without IncludeFields the coordinates would be missing
        // from the text and differences in them would go unnoticed.
        static string Print(TownTile tile) => System.Text.Json.JsonSerializer.Serialize(tile, new System.Text.Json.JsonSerializerOptions { IncludeFields = true });
    }
}
