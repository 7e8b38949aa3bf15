/*
 * Adds round shapes by turning a flat outline around the y axis. Ball and Cylinder only work out
 * outlines; Revolve makes the corners and triangles from them. It does so through Corner and
 * Triangle, so the builder's current Color, Extra and Part apply.
 */
using System.Numerics;

namespace Kiln;

public sealed partial class MeshBuilder
{
    /// <param name="sides">Corners around its equator.</param>
    public void Ball(Vector3 center, float radius, int sides) =>
        Revolve(center, sides, [.. Enumerable.Range(0, sides / 2 + 1).Select(i =>
        {
            // Goes from the bottom pole to the top: 24 sides give 13 points, 15 degrees apart.
            var (sin, cos) = MathF.SinCos(MathF.PI * i / (sides / 2));
            return (new Vector2(sin, -cos) * radius, new Vector2(sin, -cos));
        })]);

    /// <summary>A cylinder or cone along the y axis, closed at both ends.</summary>
    public void Cylinder(Vector3 foot, float lowerRadius, float upperRadius, float height, int sides)
    {
        // Perpendicular to the slope: radii 3 and 0 with height 4 give (4, 3) / 5 = (0.8, 0.6).
        var side = Vector2.Normalize(new(height, lowerRadius - upperRadius));
        // Separate outlines give each rim two sets of corners with different normals, which keeps
        // its edge sharp.
        Revolve(foot, sides, [(default, -Vector2.UnitY), (new(lowerRadius, 0), -Vector2.UnitY)]);
        Revolve(foot, sides, [(new(lowerRadius, 0), side), (new(upperRadius, height), side)]);
        Revolve(foot, sides, [(new(upperRadius, height), Vector2.UnitY), (new(0, height), Vector2.UnitY)]);
    }

    /// <summary>Revolves an outline around the y axis. Its points are distance from the axis and height, from the bottom up, with normals.</summary>
    public void Revolve(Vector3 foot, int sides, ReadOnlySpan<(Vector2 Point, Vector2 Normal)> outline)
    {
        var first = positions.Count;
        // The extra last column lies on the first but has u = 1 instead of 0, so the texture
        // closes at the seam.
        for (var i = 0; i <= sides; i++)
        {
            var (sin, cos) = MathF.SinCos(2 * MathF.PI * i / sides);
            for (var j = 0; j < outline.Length; j++)
            {
                var (point, normal) = outline[j];
                Corner(foot + new Vector3(sin * point.X, point.Y, cos * point.X), new(sin * normal.X, normal.Y, cos * normal.X),
                    new((float)i / sides, 1 - (float)j / (outline.Length - 1)));
            }
        }
        for (var i = 0; i < sides; i++)
            for (var j = 0; j + 1 < outline.Length; j++)
            {
                // Corners are stored column by column: with 3 outline points and first = 0, i = 1
                // and j = 0 give 3 and 6.
                var at = first + i * outline.Length + j;
                var next = at + outline.Length;
                // On the axis all columns meet, so a triangle with two corners there would have no
                // area and is left out.
                if (outline[j + 1].Point.X > 0) Triangle(at, next + 1, at + 1);
                if (outline[j].Point.X > 0) Triangle(at, next, next + 1);
            }
    }
}
