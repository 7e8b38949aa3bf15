/*
 * Issues the draw calls of the device. Begin, Clip and Clear prepare a picture; Draw then walks a
 * list of items, merges neighbours that go together and draws each group with one instanced call.
 * Transforms reach the shaders through attribute slots 5 to 8, either from a shared buffer or, for
 * a single instance, as constant values. Program, state and vertex array are set through the
 * remembering methods of the other parts of this class.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Kiln;

sealed unsafe partial class GlDevice
{
    /// <summary>Width and height in pixels.</summary>
    public const int Corner = 32;

    /// <summary>
    /// Both buffers are made at first use; 0 means not yet, as OpenGL never hands out that number.
    /// </summary>
    uint instanceBuffer;
    uint frameBuffer;

    public Uploads Uploads => uploads ??= new(this);
    Uploads? uploads;

    /// <summary>Draws only the upper left corner of everything, for frames that nobody sees.</summary>
    public bool DrawsOnlyCorner
    {
        get;
        set
        {
            field = value;
            // Applies the new setting at once instead of waiting for the next Clip.
            Unclip();
        }
    }

    /// <summary>Gives all shaders the data of the picture that is drawn next.</summary>
    public void Begin(in FrameBlock frame)
    {
        if (frameBuffer == 0) frameBuffer = Gl.GenBuffer();
        Gl.BindBuffer(BufferTargetARB.UniformBuffer, frameBuffer);
        // Giving the buffer new contents as a whole lets earlier draw calls keep the data they
        // were issued with.
        fixed (FrameBlock* block = &frame) Gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(FrameBlock), block, BufferUsageARB.StreamDraw);
        // Binding point 0 is the one to which GlProgram ties its "Frame" block.
        Gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, frameBuffer);
    }

    /// <summary>Excludes this fraction of the target from drawing, from its lower edge up.</summary>
    public void Clip(GlTarget target, float bottom)
    {
        if (bottom <= 0 || DrawsOnlyCorner)
        {
            Unclip();
            return;
        }
        // With 101 rows and a bottom of 0.25, 75.75 is rounded up, and rows 0 to 75 stay open: a
        // partly hidden row is still drawn.
        Switch(EnableCap.ScissorTest, true);
        // The first row is the top one.
        Gl.Scissor(0, 0, (uint)target.Width, (uint)MathF.Ceiling(target.Height * (1 - bottom)));
    }

    /// <summary>Allows drawing everywhere, or in the corner if that is enough.</summary>
    void Unclip()
    {
        Switch(EnableCap.ScissorTest, DrawsOnlyCorner);
        if (DrawsOnlyCorner) Gl.Scissor(0, 0, Corner, Corner);
    }

    public void Clear(Color? color, bool depth)
    {
        // OpenGL clears depth only while depth writing is on, so the state has to be set first.
        Use(new DrawState(Blend.None, Cull.Nothing, TestsDepth: true, WritesDepth: true));
        // The stencil goes with the depth, so that states with DrawsOnce find zeros again.
        var what = depth ? ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit : 0;
        if (color is { } c)
        {
            what |= ClearBufferMask.ColorBufferBit;
            // Colours are stored multiplied by their alpha, as Blend.Alpha expects: red at half
            // alpha becomes (0.5, 0, 0, 0.5).
            Gl.ClearColor(c.R * c.A, c.G * c.A, c.B * c.A, c.A);
        }
        if (what != 0) Gl.Clear(what);
    }

    /// <param name="fogReach">Metres over which the fog thickens; 0 if there is none.</param>
    public void Draw(DrawList list, ReadOnlySpan<DrawItem> items, float fogReach)
    {
        for (var i = 0; i < items.Length;)
        {
            ref readonly var item = ref items[i];
            var end = i + 1;
            while (end < items.Length && items[end].GoesWith(item)) end++;
            var group = items[i..end];
            // Moves on before the check below, so that a skipped group isn't met again.
            i = end;
            // A group whose mesh or material isn't available is left out of this picture.
            if (Uploads.Get(item.Mesh) is not { } mesh || !Uploads.Get(item.Material, item.Pass)) continue;
            var isFogged = fogReach > 0 && item.Pass.HasFog;
            UseProgramOf(item, isFogged, isFogged && (item.Pass.HasFogAtCorners || IsSmall(list, group, fogReach)));
            UseVertexArray(mesh.VertexArray);
            // The vertex array must be bound by now, because the instance slots are switched on or
            // off within it.
            var count = PutInstances(list, group);
            var (at, corners) = mesh.Parts[item.Part];
            Gl.DrawElementsInstanced(PrimitiveType.Triangles, corners, DrawElementsType.UnsignedInt, (void*)at, count);
        }
    }

    /// <summary>Draws a mesh untransformed, on top of everything.</summary>
    public void DrawOne(Mesh mesh, Material material)
    {
        // Draw can skip a mesh that isn't there, but here the result is used at once; the flag is
        // therefore set for this one request.
        Uploads.MustHaveAll = true;
        var gl = Uploads.Get(mesh)!;
        Uploads.MustHaveAll = false;
        var shader = material.Shader;
        Use(new DrawState(shader.Blend, Cull.Nothing, TestsDepth: false, WritesDepth: false));
        ProgramOf(shader, new(material.Keywords, HasFog: false, material.IsTextured, FillsPicture: true)).Use(material);
        UseVertexArray(gl.VertexArray);
        PutSingle(Instance.AtOrigin);
        Gl.DrawElements(PrimitiveType.Triangles, gl.Parts[0].Count, DrawElementsType.UnsignedInt, (void*)gl.Parts[0].At);
    }

    void UseProgramOf(in DrawItem item, bool hasFog, bool isSmall)
    {
        Use(item.Material.StateOf(item.Pass));
        ProgramOf(item.Pass, new(item.Material.Keywords, hasFog, item.Material.IsTextured, IsSmall: isSmall)).Use(item.Material);
    }

    /// <summary>Whether fog varies so little across its triangles that computing it only at the corners makes no visible difference.</summary>
    static bool IsSmall(DrawList list, ReadOnlySpan<DrawItem> group, float fogReach)
    {
        var edge = group[0].Mesh.LongestEdge;
        // The limit is a tenth of the reach, squared to spare a root: for a reach of 50 it is 25,
        // so edges up to 5 pass.
        var most = fogReach * fogReach / 100;
        foreach (ref readonly var item in group)
            foreach (ref readonly var instance in list.InstancesOf(item))
            {
                // Height hardly changes the distance to the fog's centre.
                var size = new Vector3(Along(instance.Row0, edge), Along(instance.Row1, edge) * 0.35f, Along(instance.Row2, edge));
                if (size.LengthSquared() > most) return false;
            }
        // One large instance is enough to refuse, since the whole group shares a program.
        return true;
    }

    /// <summary>
    /// The longest the edge can get along one axis: absolute values keep signs from cancelling out.
    /// Row (1, -2, 0) and edge (3, 1, 0) give 5, not 1. The row's fourth number is left out.
    /// </summary>
    static float Along(Vector4 row, Vector3 edge) => Vector3.Dot(Vector3.Abs(new(row.X, row.Y, row.Z)), edge);

    uint PutInstances(DrawList list, ReadOnlySpan<DrawItem> group)
    {
        var count = 0;
        foreach (ref readonly var item in group) count += item.InstanceCount;
        if (count == 1)
        {
            // Constant values spare a buffer upload for just one instance.
            PutSingle(list.InstancesOf(group[0])[0]);
            return 1;
        }
        if (instanceBuffer == 0) instanceBuffer = Gl.GenBuffer();
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, instanceBuffer);
        // Reserves room for the whole group; the loop below fills it item by item, in order.
        Gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(count * sizeof(Instance)), null, BufferUsageARB.StreamDraw);
        nint at = 0;
        foreach (ref readonly var item in group)
        {
            var instances = list.InstancesOf(item);
            fixed (Instance* first = instances) Gl.BufferSubData(BufferTargetARB.ArrayBuffer, at, (nuint)(instances.Length * sizeof(Instance)), first);
            at += instances.Length * sizeof(Instance);
        }
        for (var row = 0u; row < 4; row++)
        {
            Gl.EnableVertexAttribArray(5 + row);
            Gl.VertexAttribPointer(5 + row, 4, VertexAttribPointerType.Float, false, (uint)sizeof(Instance), (void*)(row * sizeof(Vector4)));
            // A divisor of 1 moves on once per instance instead of once per corner.
            Gl.VertexAttribDivisor(5 + row, 1);
        }
        return (uint)count;
    }

    void PutSingle(in Instance instance)
    {
        // The vertex array may still have these slots on from an earlier group, and the constants
        // count only while they are off.
        for (var row = 0u; row < 4; row++) Gl.DisableVertexAttribArray(5 + row);
        Gl.VertexAttrib4(5, instance.Row0);
        Gl.VertexAttrib4(6, instance.Row1);
        Gl.VertexAttrib4(7, instance.Row2);
        Gl.VertexAttrib4(8, instance.Value);
    }
}
