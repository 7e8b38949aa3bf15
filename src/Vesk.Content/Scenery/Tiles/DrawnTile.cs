using System.Numerics;
using Kiln;
using Vesk.Town;

namespace Vesk.Content.Scenery;

/// <summary>A tile of the town, ready to be shown. Made on a worker in 50 to 120 ms; only the actors are made on the main thread.</summary>
public sealed class DrawnTile : IDisposable
{
    /// <summary>Houses and trees are split into this many parts along each side, so that few corners are processed out of view.</summary>
    const int Cuts = 2;

    static readonly Material houses = new(SceneryShaders.Houses), trees = new(SceneryShaders.Trees) { Texture = TreePictures.Texture };
    static readonly Material marks = new(SceneryShaders.Marks), lamps = new(SceneryShaders.Lamps);
    static readonly Material yards = new(SceneryShaders.Yards), traffic = new(SceneryShaders.Traffic);

    readonly TownTile tile;
    readonly Mesh ground;
    readonly Material[] grounds;
    readonly Mesh?[] houseMeshes;
    readonly Mesh?[] treeMeshes;
    readonly Mesh? markMesh;
    readonly Mesh? lampMesh;
    readonly Mesh? yardMesh;
    readonly Mesh? trafficMesh;

    DrawnTile(TownTile plan, Site[] sites)
    {
        tile = plan with { Buildings = [.. plan.Buildings.Where(building => !sites.Any(site => site.Covers(building)))] };
        using var sheet = new DistanceSheet(tile.Size);
        foreach (var site in sites) sheet.RaiseDisc(sheet.Taken, site.Middle, site.Radius);
        GroundPainter.Draw(sheet, tile);
        var all = tile.Buildings.Where(building => building.Use is not (BuildingUse.Unspecified or BuildingUse.Lodging))
            .Select(building => new DrawnHouse(building, Districts.Of(TownPlan.NeighbourhoodAt(PlaceOf(building.Centre))))).ToArray();
        GroundPainter.Shade(sheet, all);
        var own = all.Where(house => tile.Holds(house.Centre)).ToArray();
        // So far apart that nobody sees two television towers at once.
        if (Id.X % 4 == 0 && Id.Y % 4 == 0) own.FirstOrDefault(house => house is { IsLandmark: true, District.Neighbourhood: Neighbourhood.Towers })?.IsTelevisionTower = true;
        yardMesh = Yards.Build(sheet, own);
        var planter = new TreePlanter(sheet, tile);
        var planted = planter.Plant(own);
        foreach (var lodging in tile.Buildings.Where(building => building.Use == BuildingUse.Lodging)) planter.PlantClump(lodging.Centre);
        foreach (var tree in planted) sheet.RaiseDisc(sheet.Trees, tree.Foot + new Vector2(1.6f, 1.2f), tree.Height * 0.33f);

        ground = GroundPainter.Grid(sheet, tile);
        grounds = GroundPainter.Materials(GroundPainter.Paint(sheet), tile.Size);
        houseMeshes = Cut(own, house => house.Centre, Build);
        treeMeshes = Cut(planted, tree => tree.Foot, Build);
        (markMesh, lampMesh) = StreetFurniture.Build(tile);
        trafficMesh = Traffic.Build(tile, sheet, sites);
    }

    public TileId Id => tile.Id;

    /// <summary>In its own metres.</summary>
    public float Size => tile.Size;

    /// <summary>Whether a point lies in a river or a lake.</summary>
    public bool IsWater(Vector2 point) => tile.Grounds.Any(ground => ground.Kind is GroundKind.River or GroundKind.Lake && Triangles.IsInside(ground.Rings, point));

    /// <summary>Whether no house stands there.</summary>
    internal bool IsFree(Site site) => !tile.Buildings.Any(site.Covers);

    /// <summary>Frees its texture at once; the tile must not be shown any more.</summary>
    public void Dispose() => grounds[0].Texture?.Dispose();

    /// <summary>Can be called on several threads at once.</summary>
    /// <param name="sites">Where houses and trees make room.</param>
    internal static DrawnTile Make(TownPlan plan, TileId id, Site[] sites) => new(plan.Tile(id), sites);

    /// <summary>Materials that all tiles share, to be prepared behind a curtain.</summary>
    public static IEnumerable<Material> Materials => [houses, trees, marks, lamps, yards, traffic, .. GroundPainter.Materials(Texture.White, 400)];

    /// <summary>An actor with everything on the tile, from its south-west corner. Its child "Houses" holds the houses.</summary>
    public Actor Build()
    {
        var actor = new Actor($"Tile {Id.X} {Id.Y}");
        actor.Add(new MeshRenderer(ground, grounds));
        return actor.With(Group("Houses", houses, houseMeshes), Group("Trees", trees, treeMeshes), Group("Marks", marks, markMesh), Group("Lamps", lamps, lampMesh), Group("Yards", yards, yardMesh), Group("Traffic", traffic, trafficMesh));
    }

    static Actor Group(string name, Material material, params Mesh?[] meshes)
    {
        var group = new Actor(name);
        foreach (var mesh in meshes)
            if (mesh != null) group.Add(new MeshRenderer(mesh, material));
        return group;
    }

    Place PlaceOf(Vector2 point) => Id.PlaceAt(point.X / tile.Size, point.Y / tile.Size);

    Mesh?[] Cut<T>(IEnumerable<T> things, Func<T, Vector2> placeOf, Func<IEnumerable<T>, Mesh?> build) =>
    [
        .. things.GroupBy(thing => (int)(placeOf(thing).X / tile.Size * Cuts) + Cuts * (int)(placeOf(thing).Y / tile.Size * Cuts)).Select(build)
    ];

    static Mesh? Build(IEnumerable<DrawnHouse> some)
    {
        var builder = new HouseBuilder();
        foreach (var house in some) builder.Add(house);
        return builder.Build();
    }

    static Mesh? Build(IEnumerable<Tree> some)
    {
        var builder = new MeshBuilder();
        foreach (var tree in some)
        {
            var (corner, size) = TreePictures.PlaceOf(tree.Kind);
            var half = tree.Height * TreePictures.WidthOf(tree.Kind) / 2;
            var foot = new Vector3(tree.Foot.X, 0, tree.Foot.Y);
            var first = builder.CornerCount;
            Corner(-half, 0);
            Corner(-half, 1);
            Corner(half, 1);
            Corner(half, 0);
            builder.Triangle(first, first + 1, first + 2);
            builder.Triangle(first, first + 2, first + 3);

            void Corner(float x, int up)
            {
                builder.Extra = new(x, up * tree.Height, 0, 0);
                builder.Corner(foot, Vector3.UnitY, corner + size * new Vector2(x < 0 ? 0 : 1, 1 - up));
            }
        }
        // The shader raises them.
        return builder.Build("Trees").WithRoom(8, 12);
    }
}
