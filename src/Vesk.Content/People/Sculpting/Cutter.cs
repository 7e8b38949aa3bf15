using System.Numerics;

namespace Vesk.Content.People;

/// <summary>Cuts a net exactly along the line where a function is 0.</summary>
static class Cutter
{
    const float Slide = 0.2f;
    const float Reach = 0.0005f;

    /// <summary>Afterwards no triangle has corners on both sides. Returns the function's value at each point, exactly 0 on the line.</summary>
    /// <param name="surface">Keeps the new points on the figure.</param>
    /// <param name="held">Points that must stay where they are.</param>
    public static float[] Cut(WorkingMesh mesh, Blend surface, Func<Vector3, float> line, Func<int, bool> held)
    {
        var values = new List<float>(mesh.Points.Count + 64);
        foreach (var p in mesh.Points) values.Add(line(p));
        SlidePoints(mesh, surface, line, held, values);

        var middles = new Dictionary<(int, int), int>();
        for (var i = mesh.Triangles.Count - 1; i >= 0; i--)
        {
            var t = mesh.Triangles[i];
            var (a, b, c) = (MathF.Sign(values[t.A]), MathF.Sign(values[t.B]), MathF.Sign(values[t.C]));
            if (a * b >= 0 && b * c >= 0 && c * a >= 0) continue;
            // Turn it so that the corner alone on its side comes first, or the one on the line.
            if (b * a < 0 && b * c < 0 || b == 0) t = new(t.B, t.C, t.A);
            else if (c * a < 0 && c * b < 0 || c == 0) t = new(t.C, t.A, t.B);
            if (values[t.A] == 0)
            {
                var middle = Middle(t.B, t.C);
                mesh.Triangles[i] = new(t.A, t.B, middle);
                mesh.Triangles.Add(new(t.A, middle, t.C));
                continue;
            }
            var (one, other) = (Middle(t.A, t.B), Middle(t.A, t.C));
            mesh.Triangles[i] = new(t.A, one, other);
            mesh.Triangles.Add(new(one, t.B, t.C));
            mesh.Triangles.Add(new(one, t.C, other));
        }
        return [.. values];

        int Middle(int a, int b)
        {
            var key = (Math.Min(a, b), Math.Max(a, b));
            if (middles.TryGetValue(key, out var known)) return known;
            var place = Settle(Vector3.Lerp(mesh.Points[a], mesh.Points[b], values[a] / (values[a] - values[b])), surface, line);
            mesh.Points.Add(place);
            values.Add(0);
            return middles[key] = mesh.Points.Count - 1;
        }
    }

    /// <summary>Points that nearly lie on the line move onto it, which saves thin triangles.</summary>
    static void SlidePoints(WorkingMesh mesh, Blend surface, Func<Vector3, float> line, Func<int, bool> held, List<float> values)
    {
        var slides = new Dictionary<int, (float Share, int Other)>();
        foreach (var t in mesh.Triangles)
        {
            Look(t.A, t.B);
            Look(t.B, t.C);
            Look(t.C, t.A);
        }
        foreach (var (point, (share, other)) in slides)
        {
            mesh.Points[point] = Settle(Vector3.Lerp(mesh.Points[point], mesh.Points[other], share), surface, line);
            values[point] = 0;
        }

        void Look(int a, int b)
        {
            if (values[a] * values[b] >= 0) return;
            var share = values[a] / (values[a] - values[b]);
            if (share > 0.5f) (a, b, share) = (b, a, 1 - share);
            if (share < Slide && !held(a) && (!slides.TryGetValue(a, out var known) || share < known.Share)) slides[a] = (share, b);
        }
    }

    static Vector3 Settle(Vector3 p, Blend surface, Func<Vector3, float> line)
    {
        for (var i = 0; i < 2; i++)
        {
            var normal = Vector3.Normalize(surface.Gradient(p, Reach));
            p -= normal * surface.Distance(p);
            var value = line(p);
            var slope = new Vector3(
                line(p + new Vector3(Reach, 0, 0)) - value,
                line(p + new Vector3(0, Reach, 0)) - value,
                line(p + new Vector3(0, 0, Reach)) - value) / Reach;
            slope -= normal * Vector3.Dot(slope, normal);
            var square = slope.LengthSquared();
            if (square < 0.01f) break;
            p -= slope * Math.Clamp(value / square, -0.01f, 0.01f);
        }
        return p;
    }
}
