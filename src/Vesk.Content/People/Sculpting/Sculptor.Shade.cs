using System.Numerics;

namespace Vesk.Content.People;

/// <summary>How the light falls on a piece.</summary>
partial class Sculptor
{
    Vector3 Normal(Vector3 p)
    {
        var normal = Vector3.Normalize(shading.Within(p, recipe.NormalReach, out _).Gradient(p, recipe.NormalReach));
        if (recipe.Chart == "shorts") return Vector3.Normalize(Vector3.Lerp(normal, new(0, 0, MathF.Sign(p.Z)), 0.9f * BetweenLegs(p)));
        if (recipe.Rounding is not { } round) return normal;
        var share = round.Share * Soft.Step(1.455f, 1.505f, p.Y) * Soft.Step(-0.03f, 0.03f, p.Z);
        var ball = Vector3.Normalize((p - round.Centre) * new Vector3(1, round.Height, 1));
        return Vector3.Normalize(Vector3.Lerp(normal, ball, share));
    }

    /// <summary>Above the hems, cloth between the legs is lit as if it hung straight down, or white shorts would seem to have a stain.</summary>
    static float BetweenLegs(Vector3 p) => (1 - Soft.Step(0.03f, 0.08f, MathF.Abs(p.X))) * Soft.Step(0.65f, 0.68f, p.Y);

    /// <summary>Smooths stray normals: a single corner at the bottom of a gap between locks would look like a speck of dirt.</summary>
    void TurnStrays()
    {
        var old = normals;
        normals = [.. old];
        var neighbours = mesh.Neighbours();
        for (var i = 0; i < normals.Length; i++)
        {
            var around = Vector3.Zero;
            foreach (var j in neighbours[i]) around += old[j];
            if (around.LengthSquared() < 1e-6f) continue;
            around = Vector3.Normalize(around);
            if (Vector3.Dot(old[i], around) < 0.7f) normals[i] = around;
        }
    }

    /// <summary>How much of the sky each point sees, judged by the free space at several heights above it.</summary>
    float[] Openness()
    {
        ReadOnlySpan<float> heights = [0.012f, 0.025f, 0.045f, 0.075f];
        var openness = new float[mesh.Points.Count];
        for (var i = 0; i < openness.Length; i++)
        {
            Span<float> rooms = [1, 1, 1, 1];
            if (recipe.ShadesItself) Measure(shading, recipe.Openings, mesh.Points[i], normals[i], heights, rooms);
            for (var j = 0; j < neighbours.Length; j++) Measure(neighbours[j], neighbourOpenings[j], mesh.Points[i], normals[i], heights, rooms);
            var (shade, share) = (0f, 1f);
            for (var j = 0; j < heights.Length; j++)
            {
                shade += share * Math.Clamp((heights[j] - rooms[j]) / heights[j], 0, 1.4f);
                share *= 0.7f;
            }
            openness[i] = 1 - shade / 2.2f;
        }
        return openness;
    }

    /// <summary>Measures how far a piece is from several heights above a point, and keeps the shortest distances.</summary>
    static void Measure(Blend blend, Opening[] openings, Vector3 point, Vector3 up, ReadOnlySpan<float> heights, Span<float> rooms)
    {
        var near = blend.Within(point + up * ((heights[0] + heights[^1]) / 2), (heights[^1] - heights[0]) / 2, out var distance);
        if (distance > 2 * heights[^1]) return;
        for (var i = 0; i < heights.Length; i++)
        {
            var p = point + up * heights[i];
            var room = near.Distance(p);
            foreach (var opening in openings) room = MathF.Max(room, opening.Distance(p));
            rooms[i] = MathF.Min(rooms[i], room);
        }
    }

    /// <summary>Evens out the openness of neighbours. Hair only gets lighter: a single dark corner would look like a speck of dirt.</summary>
    float[] SmoothOver(float[] values)
    {
        var neighbours = mesh.Neighbours();
        for (var round = 0; round < 2; round++)
        {
            var old = values;
            values = [.. old];
            for (var i = 0; i < values.Length; i++)
            {
                if (neighbours[i].Count == 0) continue;
                var around = neighbours[i].Average(j => old[j]);
                values[i] = isHair ? MathF.Max(old[i], around) : (old[i] + around) / 2;
            }
        }
        return values;
    }
}
