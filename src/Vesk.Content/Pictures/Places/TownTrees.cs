/*
 * Works out tree positions from a finished TownPiece, in the same turned metres around the place.
 * Parks and woods are filled from a jittered grid, larger streets get a row on both sides, and one
 * last pass clears the trees that stand where they shouldn't. That pass has to stay last, since
 * neither planting step looks at water or plazas.
 */
using System.Numerics;
using SkiaSharp;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>Where trees stand: in parks and woods, along avenues and the river.</summary>
static class TownTrees
{
    public static List<Vector2> Plant(TownPiece town)
    {
        var trees = new List<Vector2>();
        var water = town.Grounds.Where(ground => ground.Kind is GroundKind.River or GroundKind.Lake).Select(ground => ground.Area).ToArray();
        foreach (var (kind, area) in town.Grounds)
        {
            if (kind is not (GroundKind.Park or GroundKind.Wood)) continue;
            var (step, share) = kind == GroundKind.Wood ? (6.5f, 0.95f) : (9.5f, 0.4f);
            var bounds = area.Bounds;
            // Starts on a multiple of the step, so the grid hangs on the place and not on the
            // area's own edge.
            for (var x = MathF.Floor(bounds.Left / step) * step; x < bounds.Right; x += step)
                for (var y = MathF.Floor(bounds.Top / step) * step; y < bounds.Bottom; y += step)
                {
                    // The seed comes from the cell's corner alone. The draws are used in order: x,
                    // y, then whether a tree grows at all.
                    var random = new Scatter((int)(x * 73) ^ (int)(y * 131));
                    var at = new Vector2(x + step * 0.7f * random.Next(), y + step * 0.7f * random.Next());
                    if (random.Next() < share && area.Contains(at.X, at.Y)) trees.Add(at);
                }
        }
        foreach (var (street, line) in town.Streets)
        {
            if (street.IsBridge || street.Kind is not (StreetKind.Primary or StreetKind.Secondary or StreetKind.Promenade)) continue;
            using var measure = new SKPathMeasure(line);
            for (var way = 8f; way < measure.Length; way += street.Kind == StreetKind.Promenade ? 13 : 17)
            {
                if (!measure.GetPositionAndTangent(way, out var point, out var along)) continue;
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                {
                    // Turning the tangent by a right angle gives the way to the kerb. A street 12
                    // m wide has its trees 9.4 m from the middle.
                    var out_ = street.Kind.Width() / 2 + 3.4f;
                    trees.Add(new(point.X - along.Y * side * out_, point.Y + along.X * side * out_));
                }
            }
        }
        // Coordinates count from the place, so a tree's length is its distance from it.
        trees.RemoveAll(tree => tree.Length() < 20 || water.Any(area => area.Contains(tree.X, tree.Y)) || town.Plazas.Any(plaza => Vector2.Distance(plaza.Place, tree) < 34));
        return trees;
    }
}
