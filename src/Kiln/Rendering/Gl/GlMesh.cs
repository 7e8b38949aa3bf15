using System.Numerics;
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>A mesh on the graphics card: its arrays one after another, unchanged; those that may move have a buffer of their own.</summary>
sealed unsafe class GlMesh : GlThing
{
    /// <summary>
    /// Drivers treat arrays that start closer together than this as one, and recompile shaders for each distance: every small mesh
    /// would hold up the frame that first shows it.
    /// </summary>
    const int LeastDistance = 2048;

    readonly uint surface;
    readonly uint details;
    readonly uint triangles;
    int moveVersion;

    public GlMesh(GlDevice device, Mesh mesh) : base(device)
    {
        VertexArray = Gl.GenVertexArray();
        surface = Gl.GenBuffer();
        details = Gl.GenBuffer();
        triangles = Gl.GenBuffer();
        Fill(mesh);
    }

    public uint VertexArray { get; }

    /// <summary>For each part, the byte offset and the count of its corner numbers.</summary>
    public (nint At, uint Count)[] Parts { get; private set; } = [];

    public int Version { get; private set; }

    public void Fill(Mesh mesh)
    {
        Device.UseVertexArray(VertexArray);
        PutSurface(mesh);
        PutDetails(mesh);
        PutTriangles(mesh.Parts);
        Version = mesh.Version;
    }

    /// <summary>Uploads positions and normals if they have moved.</summary>
    public void Follow(Mesh mesh)
    {
        if (moveVersion == mesh.MoveVersion) return;
        Device.UseVertexArray(VertexArray);
        PutSurface(mesh);
    }

    void PutSurface(Mesh mesh)
    {
        nint size = Math.Max(mesh.Positions.Length * sizeof(float) * 3, LeastDistance);
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, surface);
        Gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(size * 2), null, mesh.MoveVersion > 0 ? BufferUsageARB.StreamDraw : BufferUsageARB.StaticDraw);
        Put(mesh.Positions, 0);
        Put(mesh.Normals, size);
        Point(0, 3, 0);
        Point(1, 3, size);
        moveVersion = mesh.MoveVersion;
    }

    void PutDetails(Mesh mesh)
    {
        var count = mesh.Positions.Length;
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, details);
        Gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(Size<Vector2>() + Size<Color>() + Size<Vector4>()), null, BufferUsageARB.StaticDraw);
        nint at = 0;
        Add(2, 2, mesh.Uvs);
        Add(3, 4, mesh.Colors);
        Add(4, 4, mesh.Extras);

        void Add<T>(uint slot, int numbers, T[]? values) where T : unmanaged
        {
            if (values == null) return;
            Put(values, at);
            Point(slot, numbers, at);
            at += Size<T>();
        }

        nint Size<T>() where T : unmanaged => Math.Max(count * sizeof(T), LeastDistance);
    }

    void PutTriangles(int[][] parts)
    {
        Gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, triangles);
        Gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(parts.Sum(part => part.Length) * sizeof(int)), null, BufferUsageARB.StaticDraw);
        Parts = new (nint, uint)[parts.Length];
        nint at = 0;
        for (var i = 0; i < parts.Length; i++)
        {
            fixed (int* first = parts[i]) Gl.BufferSubData(BufferTargetARB.ElementArrayBuffer, at, (nuint)(parts[i].Length * sizeof(int)), first);
            Parts[i] = (at, (uint)parts[i].Length);
            at += parts[i].Length * sizeof(int);
        }
    }

    void Put<T>(T[] values, nint at) where T : unmanaged
    {
        fixed (T* first = values) Gl.BufferSubData(BufferTargetARB.ArrayBuffer, at, (nuint)(values.Length * sizeof(T)), first);
    }

    void Point(uint slot, int numbers, nint at)
    {
        Gl.EnableVertexAttribArray(slot);
        Gl.VertexAttribPointer(slot, numbers, VertexAttribPointerType.Float, false, (uint)(numbers * sizeof(float)), (void*)at);
    }

    protected override void Delete()
    {
        Device.UseVertexArray(0);
        Gl.DeleteVertexArray(VertexArray);
        Gl.DeleteBuffer(surface);
        Gl.DeleteBuffer(details);
        Gl.DeleteBuffer(triangles);
    }
}
