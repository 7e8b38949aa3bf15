using System.Numerics;
using Kiln;
using Vesk.Town;

namespace Vesk.Content.Scenery;

/// <summary>
/// Keeps the town around a place on the screen: tiles are made on workers, the nearest first, and removed some time after they were last needed.
/// </summary>
public sealed class TownView : Component
{
    /// <summary>How far the town is seen before it lies in fog.</summary>
    const float Reach = 820;

    /// <summary>How far it has to be ready before the curtain rises.</summary>
    const float FirstReach = 330;
    const double KeptSeconds = 5;
    const int Workers = 3;

    /// <summary>Near the poles tiles are tiny: farther ones are left out.</summary>
    const int MostTiles = 64;

    static readonly TownPlan plan = new();

    readonly Dictionary<TileId, TileSlot> tiles = [];
    readonly Dictionary<Place, float> sites = [];
    int working;

    /// <summary>Where places lie in the world. After a change call <see cref="Settle"/>.</summary>
    public required Func<Place, Vector3> ToWorld { get; init; }

    /// <summary>Turned off to save the battery.</summary>
    public bool HasHouses
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (var tile in tiles.Values) tile.Actor?.Find("Houses")!.ActiveSelf = value;
        }
    } = true;

    public bool HasLamps
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (var tile in tiles.Values) tile.Actor?.Find("Lamps")!.ActiveSelf = value;
        }
    }

    /// <summary>Whether everything near the last place is ready.</summary>
    public bool IsNearReady { get; private set; }

    /// <summary>Whether everything that can be seen is ready.</summary>
    public bool IsReady { get; private set; }

    /// <summary>Shows the town around a place. Call it once a frame.</summary>
    public void Show(Place place)
    {
        var here = ToWorld(place);
        var wanted = Around(place, here).OrderBy(tile => tile.Distance).Take(MostTiles).ToArray();
        foreach (var (id, _) in wanted)
        {
            if (!tiles.TryGetValue(id, out var slot)) tiles[id] = slot = new();
            slot.SeenAt = Time.UnscaledNow;
            if (slot.IsAsked || working >= Workers) continue;
            slot.IsAsked = true;
            Run(() => Make(id, slot));
        }
        IsNearReady = wanted.All(tile => tile.Distance > FirstReach || tiles[tile.Id].Actor != null);
        IsReady = wanted.All(tile => tiles[tile.Id].Actor != null);
        DropOld();
    }

    /// <summary>Puts all tiles where they belong now.</summary>
    public void Settle()
    {
        foreach (var (id, slot) in tiles) Settle(id, slot);
    }

    /// <summary>Keeps a place free on which somebody has built: houses and trees make room as soon as the tile has been remade.</summary>
    /// <param name="radius">In metres.</param>
    public void KeepFree(Place place, float radius)
    {
        if (!sites.TryAdd(place, radius)) return;
        foreach (var (id, slot) in tiles)
            if (slot.Drawn is { } drawn && !IsFree(id, drawn)) slot.IsAsked = false;
    }

    /// <summary>Whether a point of the world lies in a river or a lake.</summary>
    public bool IsWater(Vector3 point)
    {
        foreach (var slot in tiles.Values)
        {
            if (slot is not { Actor: { } actor, Drawn: { } drawn }) continue;
            var at = actor.Transform.WorldToLocal(point);
            if (at.X >= 0 && at.Z >= 0 && at.X < drawn.Size && at.Z < drawn.Size) return drawn.IsWater(new(at.X, at.Z));
        }
        return false;
    }

    async Task Make(TileId id, TileSlot slot)
    {
        working++;
        try
        {
            var own = SitesOn(id);
            var drawn = await Own(Task.Run(() => DrawnTile.Make(plan, id, own)));
            var actor = drawn.Build();
            // If a tile is there already, the new one replaces it in a single step.
            if (slot.Actor != null) await Own(Renderer.Prepare(actor));
            if (!tiles.TryGetValue(id, out var wanted) || wanted != slot) return;
            actor.Find("Houses")!.ActiveSelf = HasHouses;
            actor.Find("Lamps")!.ActiveSelf = HasLamps;
            slot.Clear();
            (slot.Actor, slot.Drawn, slot.IsAsked) = (actor, drawn, IsFree(id, drawn));
            Settle(id, slot);
            actor.SetParent(Actor);
        }
        finally
        {
            working--;
        }
    }

    bool IsFree(TileId id, DrawnTile drawn) => SitesOn(id).All(drawn.IsFree);

    /// <summary>The sites that reach into a tile, in the tile's own metres.</summary>
    Site[] SitesOn(TileId id)
    {
        var corner = ToWorld(id.PlaceAt(0, 0));
        var size = (float)id.Size;
        var scale = size / (ToWorld(id.PlaceAt(0, 1)).Z - corner.Z);
        return [.. sites.Select(site => OnTile(site.Key, site.Value)).Where(site => Vector2.Distance(site.Middle, Vector2.Clamp(site.Middle, default, new(size))) < site.Radius)];

        Site OnTile(Place place, float radius)
        {
            var point = (ToWorld(place) - corner) * scale;
            return new(new(point.X, point.Z), radius);
        }
    }

    void Settle(TileId id, TileSlot slot)
    {
        if (slot is not { Actor: not null, Drawn: { } drawn }) return;
        var corner = ToWorld(id.PlaceAt(0, 0));
        slot.Actor.Transform.LocalPosition = corner;
        // Metres of the world are true at its origin only.
        var scale = (ToWorld(id.PlaceAt(0, 1)).Z - corner.Z) / drawn.Size;
        slot.Actor.Transform.LocalScale = new(scale, 1, scale);
    }

    IEnumerable<(TileId Id, float Distance)> Around(Place place, Vector3 here)
    {
        var middle = TileId.At(place);
        var steps = Math.Min((int)Math.Ceiling(Reach / middle.Size), 5);
        for (var north = -steps; north <= steps; north++)
            for (var east = -steps; east <= steps; east++)
            {
                var id = middle.Neighbour(east, north);
                if (id.Y is < 0 or >= 1 << TileId.Zoom) continue;
                var corner = ToWorld(id.PlaceAt(0, 0));
                var size = ToWorld(id.PlaceAt(0, 1)).Z - corner.Z;
                var nearest = Vector3.Clamp(here, corner, corner + new Vector3(size, 0, size));
                var distance = Vector3.Distance(nearest, here);
                if (distance < Reach) yield return (id, distance);
            }
    }

    void DropOld()
    {
        foreach (var (id, slot) in tiles)
        {
            if (Time.UnscaledNow - slot.SeenAt < KeptSeconds) continue;
            tiles.Remove(id);
            slot.Clear();
        }
    }

    sealed class TileSlot
    {
        public bool IsAsked;
        public double SeenAt;
        public Actor? Actor;
        public DrawnTile? Drawn;

        public void Clear()
        {
            if (Actor == null) return;
            Actor.ActiveSelf = false;
            Actor.Destroy();
            Drawn!.Dispose();
        }
    }
}
