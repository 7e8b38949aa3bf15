/*
 * Compiles and links a shader for one use and feeds it the values of materials. Make returns a
 * program only if linking succeeds, and the constructor then lists its uniforms as slots. Before
 * drawing, Use looks up a value for each slot and skips plain values that the program already
 * holds.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>A compiled shader and the slots for its values.</summary>
sealed unsafe class GlProgram : GlThing
{
    readonly Shader shader;
    readonly Slot[] slots;
    /// <summary>
    /// These three tell whose values the program holds; -1 is there before the first Use.
    /// </summary>
    Material? lastMaterial;
    long lastVersion = -1;
    long lastEverywhere = -1;

    GlProgram(GlDevice device, Shader shader, uint id) : base(device)
    {
        this.shader = shader;
        Id = id;
        // Point 0 is where GlDevice.Begin binds the frame's data.
        Gl.UniformBlockBinding(id, Gl.GetUniformBlockIndex(id, "Frame"), 0);
        slots = FindSlots();
    }

    public uint Id { get; }

    /// <summary>Null if the code has errors, which are logged once.</summary>
    public static GlProgram? Make(GlDevice device, Shader shader, ShaderUse use)
    {
        var gl = device.Gl;
        var id = gl.CreateProgram();
        var corners = Translate(gl, shader, use, ShaderType.VertexShader);
        var pixels = Translate(gl, shader, use, ShaderType.FragmentShader);
        gl.AttachShader(id, corners);
        gl.AttachShader(id, pixels);
        gl.LinkProgram(id);
        // Compile errors need no check of their own, since a stage that failed to compile makes
        // linking fail too.
        var isFine = gl.GetProgram(id, ProgramPropertyARB.LinkStatus) != 0;
        if (!isFine) Log.Warn($"Shader \"{shader.Name}\" has mistakes: {string.Join('\n', gl.GetShaderInfoLog(pixels), gl.GetShaderInfoLog(corners), gl.GetProgramInfoLog(id)).Trim()}");
        // Comes after the logs are read. The linked program keeps working without its shader
        // objects.
        gl.DeleteShader(corners);
        gl.DeleteShader(pixels);
        if (isFine) return new(device, shader, id);
        gl.DeleteProgram(id);
        return null;
    }

    /// <summary>Gets ready to draw with a material's values.</summary>
    public void Use(Material material)
    {
        Device.UseProgram(Id);
        var (version, everywhere) = (material.Version, MaterialValues.Everywhere.VersionWithTextures);
        var isSame = material == lastMaterial && version == lastVersion && everywhere == lastEverywhere;
        foreach (var slot in slots)
        {
            // Plain values stay stored in the program, but texture units are shared by all
            // programs, so textures are bound again each time.
            if (isSame && slot.Unit < 0) continue;
            if (!material.Values.TryGet(slot.Name, out var vector, out var thing)
                && !shader.Defaults.TryGet(slot.Name, out vector, out thing)
                && !MaterialValues.Everywhere.TryGet(slot.Name, out vector, out thing)) (vector, thing) = Device.MissingValue(shader, slot.Name);
            Set(slot, vector, thing);
        }
        (lastMaterial, lastVersion, lastEverywhere) = (material, version, everywhere);
    }

    void Set(Slot slot, Vector4 vector, object? thing)
    {
        if (slot.Unit >= 0)
        {
            // Anything that isn't a texture is replaced by the missing one.
            Device.UseTexture(slot.Unit, (thing as Texture ?? Texture.Missing).On(Device).Id);
            return;
        }
        switch (slot.Type)
        {
            case UniformType.Float: Gl.Uniform1(slot.Location, vector.X); break;
            case UniformType.FloatVec2: Gl.Uniform2(slot.Location, vector.X, vector.Y); break;
            case UniformType.FloatVec3: Gl.Uniform3(slot.Location, vector.X, vector.Y, vector.Z); break;
            case UniformType.FloatVec4: Gl.Uniform4(slot.Location, vector.X, vector.Y, vector.Z, vector.W); break;
            case UniformType.Int or UniformType.Bool: Gl.Uniform1(slot.Location, (int)vector.X); break;
            case UniformType.FloatMat4:
                var matrix = thing is Matrix4x4 given ? given : Matrix4x4.Identity;
                // No transposing: the row order of Matrix4x4 with its row vectors matches OpenGL's
                // column order with column vectors.
                Gl.UniformMatrix4(slot.Location, 1, false, (float*)&matrix);
                break;
        }
    }

    Slot[] FindSlots()
    {
        var found = new List<Slot>();
        var units = 0;
        Gl.GetProgram(Id, ProgramPropertyARB.ActiveUniforms, out var count);
        // Gl.Uniform1 below writes to the program in use.
        Device.UseProgram(Id);
        for (var i = 0u; i < count; i++)
        {
            var name = Gl.GetActiveUniform(Id, i, out _, out var type);
            var location = Gl.GetUniformLocation(Id, name);
            // Members of a uniform block, such as the frame's data, have no location and are
            // filled through their buffer.
            if (location < 0) continue;
            // Samplers get units in the order found, others -1: texture, float, texture give 0,
            // -1, 1. Each sampler is told its unit once, here.
            var unit = type == UniformType.Sampler2D ? units++ : -1;
            if (unit >= 0) Gl.Uniform1(location, unit);
            found.Add(new(name, location, type, unit));
        }
        return [.. found];
    }

    static uint Translate(GL gl, Shader shader, ShaderUse use, ShaderType stage)
    {
        var id = gl.CreateShader(stage);
        gl.ShaderSource(id, ShaderText.Of(shader, use, stage == ShaderType.VertexShader));
        gl.CompileShader(id);
        return id;
    }

    protected override void Delete() => Gl.DeleteProgram(Id);

    readonly record struct Slot(string Name, int Location, UniformType Type, int Unit);
}
