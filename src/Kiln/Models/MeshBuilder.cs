using System.Numerics;

namespace Kiln;

/// <summary>Puts a mesh together, from corners or from other meshes. Works on any thread.</summary>
public sealed partial class MeshBuilder
{
    readonly List<Vector3> positions = [];
    readonly List<Vector3> normals = [];
    readonly List<Vector2> uvs = [];
    readonly List<Color> colors = [];
    readonly List<Vector4> extras = [];
    readonly List<List<int>> parts = [];
    bool hasUvs;
    bool hasColors;
    bool hasExtras;

    public int CornerCount => positions.Count;

    /// <summary>The colour of the corners that are added from now on.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The four numbers (<see cref="Mesh.Extras"/>) of the corners that are added from now on.</summary>
    public Vector4 Extra { get; set; }

    /// <summary>The part that the next triangles belong to.</summary>
    public int Part { get; set; }

    /// <summary>Adds a corner and returns its number.</summary>
    public int Corner(Vector3 position, Vector3 normal, Vector2 uv = default)
    {
        positions.Add(position);
        normals.Add(normal);
        uvs.Add(uv);
        colors.Add(Color);
        extras.Add(Extra);
        hasUvs |= uv != default;
        hasColors |= Color != Color.White;
        hasExtras |= Extra != default;
        return positions.Count - 1;
    }

    /// <summary>Adds a triangle by its corner numbers, clockwise as the viewer sees them.</summary>
    public void Triangle(int a, int b, int c)
    {
        while (parts.Count <= Part) parts.Add([]);
        parts[Part].AddRange([a, b, c]);
    }

    /// <summary>Adds a flat quad with corners of its own, clockwise from the texture's lower left.</summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        var first = Corner(a, normal, new(0, 1));
        Corner(b, normal, new(0, 0));
        Corner(c, normal, new(1, 0));
        Corner(d, normal, new(1, 1));
        Triangle(first, first + 1, first + 2);
        Triangle(first, first + 2, first + 3);
    }

    public void Box(Vector3 center, Vector3 size)
    {
        var (x, y, z) = (new Vector3(size.X / 2, 0, 0), new Vector3(0, size.Y / 2, 0), new Vector3(0, 0, size.Z / 2));
        Side(x, y, -z);
        Side(-x, y, z);
        Side(z, y, x);
        Side(-z, y, -x);
        Side(x, z, y);
        Side(x, -z, -y);

        void Side(Vector3 right, Vector3 up, Vector3 out_) =>
            Quad(center + out_ - right - up, center + out_ - right + up, center + out_ + right + up, center + out_ + right - up);
    }

    /// <summary>Adds a whole mesh, transformed and tinted with the current colour. Its parts keep their numbers.</summary>
    public void Add(Mesh mesh, Matrix4x4 place)
    {
        var first = positions.Count;
        var part = Part;
        var isMirrored = place.GetDeterminant() < 0;
        var normalPlace = Matrix4x4.Invert(place, out var back) ? Matrix4x4.Transpose(back) : place;
        for (var i = 0; i < mesh.Positions.Length; i++)
        {
            Corner(Vector3.Transform(mesh.Positions[i], place), Vector3.Normalize(Vector3.TransformNormal(mesh.Normals[i], normalPlace)), mesh.Uvs?[i] ?? default);
            if (mesh.Colors != null) colors[^1] *= mesh.Colors[i];
            if (mesh.Extras != null) extras[^1] = mesh.Extras[i];
        }
        hasColors |= mesh.Colors != null;
        hasExtras |= mesh.Extras != null;
        for (Part = 0; Part < mesh.Parts.Length; Part++)
        {
            var corners = mesh.Parts[Part];
            for (var i = 0; i < corners.Length; i += 3)
                Triangle(first + corners[i], first + corners[i + (isMirrored ? 2 : 1)], first + corners[i + (isMirrored ? 1 : 2)]);
        }
        Part = part;
    }

    public Mesh Build(string name) => new()
    {
        Name = name,
        Positions = [.. positions],
        Normals = [.. normals],
        Uvs = hasUvs ? [.. uvs] : null,
        Colors = hasColors ? [.. colors] : null,
        Extras = hasExtras ? [.. extras] : null,
        Parts = [.. parts.Select(part => part.ToArray())]
    };
}
