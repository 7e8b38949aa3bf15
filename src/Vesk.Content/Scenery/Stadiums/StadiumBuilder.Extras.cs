/*
 * Adds masts, towers, fins, arches and a crown to the shared mesh builder, after Build has added
 * the pitch and the stands or the bowl. Each method calls Paint before its faces, because the
 * builder keeps the last colour for the corners that follow. Measures come from size, and from
 * afar the round parts and the arches get fewer pieces.
 */
using System.Numerics;

namespace Vesk.Content.Scenery;

/// <content>What a grade adds to its silhouette.</content>
sealed partial class StadiumBuilder
{
    /// <summary>
    /// The order counts: AddMasts takes the first size.Masts of them, so two masts stand diagonally
    /// opposite each other. More than four would make AsSpan throw.
    /// </summary>
    static readonly (int X, int Z)[] corners = [(1, 1), (-1, -1), (-1, 1), (1, -1)];

    void AddMasts()
    {
        foreach (var (x, z) in corners.AsSpan(0, size.Masts))
        {
            var foot = new Vector3(x * size.HalfLength * 0.95f, 0, z * size.HalfWidth * 0.97f);
            var head = foot + Vector3.UnitY * size.MastHeight;
            // At right angles to the line from the middle to the corner's signs, so the lamps look
            // diagonally across the pitch. The lamp board is 5.4 wide, the post 0.16 of that.
            var across = Vector3.Normalize(new Vector3(-z, 0, x)) * 2.7f;
            Paint(white);
            Board(foot - across * 0.16f, head - across * 0.16f, head + across * 0.16f, foot + across * 0.16f);
            Paint(lamp, shine: 1);
            Board(head - across, head + across, head + across + Vector3.UnitY * 3.4f, head - across + Vector3.UnitY * 3.4f);
        }
    }

    void AddTowers()
    {
        foreach (var (x, z) in corners)
        {
            var foot = new Vector3(x * size.HalfLength * 0.87f, 0, z * size.HalfWidth * 0.87f);
            Paint(white);
            Round(foot, 2.7f, 2.5f, size.Height + 4.2f, isFar ? 5 : 8);
            Paint(power);
            // An upper radius of 0 closes the roof to a point.
            Round(foot + Vector3.UnitY * (size.Height + 4.2f), 3.7f, 0, 5.4f, isFar ? 5 : 8);
        }
    }

    void AddFins()
    {
        Paint(white);
        for (var i = 0; i < 24; i++)
        {
            var step = i * StadiumSize.Steps / 24;
            Board(size.At(step, 0, 0), size.At(step, 0, size.Height + 1.2f), size.At(step, 1.9f, size.Height * 0.5f), size.At(step, 1.9f, 0));
        }
    }

    void AddArches()
    {
        var pieces = isFar ? 8 : 14;
        Paint(size.Crown ? white : power, shine: 0.4f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            for (var i = 0; i < pieces; i++) Board(On(i, 0, side), On(i, 2, side), On(i + 1, 2, side), On(i + 1, 0, side));

        // Beside each other along the pitch, or crossing above it.
        Vector3 On(int piece, float thick, float side)
        {
            var (sin, cos) = MathF.SinCos(piece * MathF.PI / pieces);
            // With a crown, z changes its sign along the arch, from -0.62 to 0.62 of the half
            // width for side 1 and the reverse for side -1, so the two cross in the middle.
            var z = size.Crown ? -cos * side * size.HalfWidth * 0.62f : side * size.HalfWidth * 0.45f;
            return new(-cos * (size.HalfLength * 0.86f + thick), size.Height + 1.5f + sin * (size.Crown ? 13 : 20) + thick * sin, z);
        }
    }

    void AddCrown()
    {
        Paint(gold, shine: 0.3f);
        for (var i = 0; i < 12; i++) Round(size.At(i * 6, -0.8f, size.Height + 1.5f), 1.7f, 0, 6.4f, isFar ? 3 : 5);
    }
}
