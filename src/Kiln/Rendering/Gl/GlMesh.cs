using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>A mesh on the graphics card: its arrays one behind the other in one buffer, as they are.</summary>
sealed unsafe class GlMesh : GlThing
{
    readonly uint corners;
    readonly uint triangles;
    nint end;

    public GlMesh(GlDevice device, Mesh mesh) : base(device)
    {
        VertexArray = Gl.GenVertexArray();
        corners = Gl.GenBuffer();
        triangles = Gl.GenBuffer();
        Fill(mesh);
    }

    public uint VertexArray { get; }

    /// <summary>Where each part begins among all corner numbers, in bytes, and how many it has.</summary>
    public (nint At, uint Count)[] Parts { get; private set; } = [];

    public int Version { get; private set; }

    public void Fill(Mesh mesh)
    {
        var count = mesh.Positions.Length;
        Device.UseVertexArray(VertexArray);
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        Gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)SizeOf(mesh), null, BufferUsageARB.StaticDraw);
        end = 0;
        Put(0, mesh.Positions, 3, sizeof(float) * 3);
        Put(1, mesh.Normals, 3, sizeof(float) * 3);
        Put(2, mesh.Uvs, 2, sizeof(float) * 2);
        Put(3, mesh.Colors, 4, sizeof(float) * 4);
        Put(4, mesh.Extras, 4, sizeof(float) * 4);
        if (mesh.Weights != null) PutWeights(mesh.Weights);
        PutTriangles(mesh.Parts);
        Version = mesh.Version;

        void Put<T>(uint slot, T[]? values, int parts, uint stride) where T : unmanaged
        {
            if (values == null) return;
            if (values.Length != count) throw new InvalidOperationException($"Mesh \"{mesh.Name}\" has {count} corners but {values.Length} of {typeof(T).Name}.");
            var at = Append(values);
            Gl.EnableVertexAttribArray(slot);
            Gl.VertexAttribPointer(slot, parts, VertexAttribPointerType.Float, false, stride, (void*)at);
        }
    }

    void PutWeights(BoneWeights[] weights)
    {
        var at = Append(weights);
        var stride = (uint)sizeof(BoneWeights);
        Gl.EnableVertexAttribArray(5);
        Gl.VertexAttribIPointer(5, 4, VertexAttribIType.UnsignedByte, stride, (void*)at);
        Gl.EnableVertexAttribArray(6);
        Gl.VertexAttribPointer(6, 4, VertexAttribPointerType.Float, false, stride, (void*)(at + sizeof(BoneWeights) - 4 * sizeof(float)));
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

    nint Append<T>(T[] values) where T : unmanaged
    {
        var at = end;
        fixed (T* first = values) Gl.BufferSubData(BufferTargetARB.ArrayBuffer, at, (nuint)(values.Length * sizeof(T)), first);
        end += values.Length * sizeof(T);
        return at;
    }

    static int SizeOf(Mesh mesh) => mesh.Positions.Length
        * (24 + (mesh.Uvs == null ? 0 : 8) + (mesh.Colors == null ? 0 : 16) + (mesh.Extras == null ? 0 : 16) + (mesh.Weights == null ? 0 : sizeof(BoneWeights)));

    protected override void Delete()
    {
        Device.UseVertexArray(0);
        Gl.DeleteVertexArray(VertexArray);
        Gl.DeleteBuffer(corners);
        Gl.DeleteBuffer(triangles);
    }
}
