/*
 * Checks the sculpted pieces of every part against the recipes in SculptBook. The main theory gets
 * pieces from PartStore for each name and detail, pairs them with their lightened recipes and
 * looks at geometry, weights and open edges. The other tests look at the back of the heads and at
 * whether making and storing a piece is repeatable.
 */
using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Content.Tests.People;

public class PartTests
{
    static readonly string[] heads = [.. SculptBook.Installed.Names.Where(name => name.StartsWith("Face_M", StringComparison.Ordinal))];

    public static TheoryData<string, string?, Detail> Parts()
    {
        var parts = new TheoryData<string, string?, Detail>();
        // A beard is tested on each Face_M head, and other parts once with no head. Two grades and
        // three heads would give six cases for one beard.
        foreach (var name in SculptBook.Installed.Names)
            foreach (var detail in Enum.GetValues<Detail>())
                foreach (var head in name.StartsWith("Beard", StringComparison.Ordinal) ? heads : (string?[])[null])
                    parts.Add(name, head, detail);
        return parts;
    }

    [Theory, MemberData(nameof(Parts))]
    public void Every_part_is_closed_but_for_its_hems_and_follows_the_bones(string name, string? head, Detail detail)
    {
        // LighterVersion can return null for a recipe, and OfType drops it. The pieces must match
        // the rest in number and order, because Zip pairs them by position.
        var recipes = SculptBook.Installed[name].Select(recipe => LighterVersion.Of(recipe, detail)).OfType<PieceRecipe>().ToArray();
        var pieces = PartStore.Installed.Get(name, head, detail);
        Assert.Equal(recipes.Length, pieces.Length);
        foreach (var (piece, recipe) in pieces.Zip(recipes))
        {
            // Three corners make a triangle, so a recipe for 800 triangles must yield at least
            // 100.
            Assert.True(piece.Corners.Length / 3 >= recipe.Triangles / 8, "Most of it is missing.");
            // A NaN or an infinity in one coordinate spoils the sum, so one check covers all
            // three.
            Assert.All(piece.Positions, p => Assert.True(float.IsFinite(p.X + p.Y + p.Z)));
            Assert.All(piece.Normals, n => Assert.Equal(1, n.Length(), 0.001));
            Assert.All(piece.Uvs, uv => Assert.True(uv.X is > -0.2f and < 1.2f && uv.Y is > -0.5f and < 1.5f));
            Assert.All(piece.Openness, openness => Assert.True(openness <= 1.001f));
            Assert.All(piece.Weights, w => Assert.Equal(1, w.Shares.X + w.Shares.Y + w.Shares.Z + w.Shares.W, 0.001));
            // Open edges are allowed near an opening of the recipe only, within its depth and
            // thickness plus 0.012.
            Assert.All(HolesOf(piece), p => Assert.Contains(recipe.Openings, opening => MathF.Abs(opening.Distance(p)) < opening.Depth + opening.Thickness + 0.012f));
        }
    }

    /// <summary>Ends of edges that have a triangle on one side only. Corners on a seam of the texture count as one.</summary>
    static IEnumerable<Vector3> HolesOf(Piece piece)
    {
        var edges = new HashSet<(Vector3, Vector3)>();
        for (var i = 0; i < piece.Corners.Length; i += 3)
            for (var j = 0; j < 3; j++) edges.Add((piece.Positions[piece.Corners[i + j]], piece.Positions[piece.Corners[i + (j + 1) % 3]]));
        // Two neighbours run along their common edge in opposite directions. With triangles (a, b,
        // c) and (c, b, d), the edge b to c finds its reverse c to b, while a to b finds none and
        // is a border.
        return edges.Where(edge => !edges.Contains((edge.Item2, edge.Item1))).Select(edge => edge.Item1);
    }

    [Fact]
    public void The_back_of_a_head_shows_nothing_of_its_face()
    {
        // Triangles that lie wholly behind Z -0.05 and below Y 1.74 must have a single U for all
        // their corners, so no width of the texture is spread over them.
        foreach (var piece in heads.Select(head => PartStore.Installed.Get(head)[0]))
            foreach (var triangle in piece.Corners.Chunk(3).Where(triangle => triangle.All(corner => piece.Positions[corner] is { Z: < -0.05f, Y: < 1.74f })))
                Assert.Single(triangle.Select(corner => piece.Uvs[corner].X).Distinct());
    }

    [Fact]
    public void A_part_comes_out_the_same_each_time_and_survives_the_cache()
    {
        var recipe = SculptBook.Installed["Hair_M_0007"][1];
        // Sculptor is called directly, not through PartStore, so both runs really make the piece
        // and equal bytes prove that the making is repeatable.
        var first = PieceFile.Write([Sculptor.Make(recipe, SculptBook.Installed, Anatomy.Installed)]);
        Assert.Equal(first, PieceFile.Write([Sculptor.Make(recipe, SculptBook.Installed, Anatomy.Installed)]));
        Assert.Equal(first, PieceFile.Write(PieceFile.Read(first)));
    }
}
