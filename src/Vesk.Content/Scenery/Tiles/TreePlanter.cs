/*
 * Chooses the place, kind and height of a tile's trees. Plant goes through grounds, streets and
 * gardens in turn, and each step proposes points to Add, which drops those that the distance sheet
 * rules out. The sheet must therefore be filled beforehand, including the yards marked as taken.
 * The dice are seeded with the tile's number and shared by all steps, so a change in their order
 * changes the trees that follow.
 */
using System.Numerics;
using Vesk.Town;

namespace Vesk.Content.Scenery;

readonly record struct Tree(Vector2 Foot, TreeKind Kind, float Height);

/// <summary>Plants the trees of a tile: in parks and woods, along streets and banks, in gardens. None stands on a road, in water or in a house.</summary>
sealed class TreePlanter(DistanceSheet sheet, TownTile tile)
{
    /// <summary>
    /// In metres: the spacing of trees in parks, and the side of the square in which one kind
    /// prevails.
    /// </summary>
    const float Grid = 9.5f, Grove = 62;

    readonly List<Tree> trees = [];

    SeededDice dice = new(tile.Id.X * 73856093 ^ tile.Id.Y * 19349663);

    public List<Tree> Plant(IEnumerable<DrawnHouse> houses)
    {
        foreach (var ground in tile.Grounds)
            if (ground.Kind is GroundKind.Park or GroundKind.Wood) PlantArea(ground);
        foreach (var street in tile.Streets) PlantStreet(street);
        foreach (var house in houses) PlantGarden(house);
        // This is the planter's own list, so trees from a later PlantClump turn up in it too.
        return trees;
    }

    void PlantArea(Ground ground)
    {
        var isWood = ground.Kind == GroundKind.Wood;
        var ring = ground.Rings[0];
        var step = isWood ? 6.5f : Grid;
        // Only the part of the ground within the tile is walked, from 0 to its size.
        var low = Vector2.Max(ring.Aggregate(Vector2.Min), Vector2.Zero);
        var high = Vector2.Min(ring.Aggregate(Vector2.Max), new(tile.Size));
        for (var y = MathF.Ceiling(low.Y / step) * step; y < high.Y; y += step)
            for (var x = MathF.Ceiling(low.X / step) * step; x < high.X; x += step)
            {
                // Each point of the grid moves by up to half a step either way, so that no rows
                // show.
                var point = new Vector2(x + (dice.Next() - 0.5f) * step, y + (dice.Next() - 0.5f) * step);
                var luck = dice.Next();
                // The same draw decides on a tree and on a bush. Below 0.05 it is a bush, which
                // makes about a fifth of what is planted in a park (0.05 of 0.24) but only a
                // seventeenth in a wood.
                if (luck < (isWood ? 0.85f : 0.24f) && Triangles.IsInside(ground.Rings, point)) Add(point, luck < 0.05f ? TreeKind.Bush : KindAt(point));
            }
    }

    void PlantStreet(Street street)
    {
        var (step, side) = street.Kind switch
        {
            StreetKind.Primary or StreetKind.Secondary => (17f, street.Kind.Width() / 2 + 2.4f),
            StreetKind.Promenade => (13f, street.Kind.Width() / 2 + 2.2f),
            _ => (0f, 0f)
        };
        // A step of 0 stands for streets without trees; going on with it would never end the loop
        // below.
        if (step == 0 || street.IsBridge) return;
        var left = step / 2;
        for (var i = 0; i + 1 < street.Line.Length; i++)
        {
            var way = street.Line[i + 1] - street.Line[i];
            var length = way.Length();
            if (length < 0.01f) continue;
            way /= length;
            var aside = new Vector2(way.Y, -way.X) * side;
            for (; left < length; left += step)
            {
                var point = street.Line[i] + way * left;
                if (street.Kind == StreetKind.Promenade)
                {
                    // On the side of the land.
                    if (sheet.At(sheet.Water, point + aside) < sheet.At(sheet.Water, point - aside)) aside = -aside;
                    Add(point + aside, TreeKind.Poplar);
                    continue;
                }
                // Both trees of a pair are of one kind.
                var kind = KindAt(point, isStreet: true);
                Add(point + aside, kind);
                Add(point - aside, kind);
            }
            // The rest of the step carries over, so the spacing holds around corners.
            left -= length;
        }
    }

    void PlantGarden(DrawnHouse house)
    {
        if (house.Luck(7) > 0.5f) return;
        var angle = house.Luck(8) * MathF.Tau;
        // Half the longer side and 4 metres more: for a house of 12 by 8, the tree stands 10
        // metres from its centre.
        var reach = MathF.Max(house.Length, house.Width) / 2 + 4;
        Add(house.Centre + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * reach, house.Luck(9) < 0.3f ? TreeKind.Bush : KindAt(house.Centre));
    }

    /// <summary>Trees in place of a house.</summary>
    public void PlantClump(Vector2 middle)
    {
        for (var i = 0; i < 4; i++) Add(middle + new Vector2(i % 2 * 7 - 3.5f, i / 2 * 7 - 3.5f), KindAt(middle));
    }

    void Add(Vector2 foot, TreeKind kind)
    {
        // Every tree passes through here, so callers needn't check their points. The height is
        // drawn only for those that stay.
        if (!tile.Holds(foot) || sheet.At(sheet.Roads, foot) < 1.2f || sheet.At(sheet.Water, foot) < 3 || sheet.At(sheet.Shade, foot) > 0.98f || sheet.At(sheet.Taken, foot) > 0) return;
        trees.Add(new(foot, kind, kind == TreeKind.Bush ? 3.5f + 1.5f * dice.Next() : 7.5f + 4 * dice.Next()));
    }

    /// <summary>One kind prevails within a grove.</summary>
    TreeKind KindAt(Vector2 point, bool isStreet = false)
    {
        var (x, y) = ((int)(point.X / Grove), (int)(point.Y / Grove));
        // The seed depends on the tile and the square alone, so each point in a grove gets the
        // same draw from it.
        var grove = new SeededDice((tile.Id.X * 31 + x) * 7919 + (tile.Id.Y * 31 + y) * 104729);
        grove.Next();
        // Three in four trees follow the grove, the others draw for themselves. A grove with 0.7
        // has firs in its parks, but oaks along its streets.
        var luck = dice.Next() < 0.75f ? grove.Next() : dice.Next();
        if (isStreet) return luck < 0.6f ? TreeKind.Round : luck < 0.9f ? TreeKind.Oak : TreeKind.Blossom;
        return luck switch { < 0.34f => TreeKind.Round, < 0.62f => TreeKind.Oak, < 0.74f => TreeKind.Fir, < 0.82f => TreeKind.Birch, < 0.92f => TreeKind.Blossom, _ => TreeKind.Copper };
    }
}
