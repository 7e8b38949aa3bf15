using System.Diagnostics;

namespace Kiln;

/// <summary>
/// Uploads meshes and textures to the graphics card when they are first needed, but only for a few milliseconds per frame: anything
/// left over is drawn some frames later.
/// </summary>
sealed class Uploads(GlDevice device)
{
    TimeSpan spent;

    /// <summary>Time they may take per frame; at least one is uploaded regardless.</summary>
    public TimeSpan Budget { get; set; } = TimeSpan.FromMilliseconds(4);

    /// <summary>Whether everything must be uploaded at once, for pictures that are drawn only once.</summary>
    public bool MustHaveAll { get; set; }

    /// <summary>Whether something had to wait since the frame began.</summary>
    public bool HaveLeftSomething { get; private set; }

    public void BeginFrame() => (spent, HaveLeftSomething) = (TimeSpan.Zero, false);

    public GlMesh? Get(Mesh mesh)
    {
        if (mesh.Gl is { } known && known.IsOf(device) && known.Version == mesh.Version)
        {
            known.Follow(mesh);
            return known;
        }
        if (!MayUpload()) return null;
        var start = Stopwatch.GetTimestamp();
        if (mesh.Gl is { } old && old.IsOf(device)) old.Fill(mesh);
        else mesh.Gl = new(device, mesh);
        spent += Stopwatch.GetElapsedTime(start);
        return mesh.Gl;
    }

    public bool Get(Material material, Shader pass) => Get(material.Values) && Get(pass.Defaults);

    bool Get(MaterialValues values)
    {
        foreach (var texture in values.Textures)
        {
            if (texture.IsOn(device)) continue;
            if (!MayUpload()) return false;
            var start = Stopwatch.GetTimestamp();
            texture.On(device);
            spent += Stopwatch.GetElapsedTime(start);
        }
        return true;
    }

    bool MayUpload()
    {
        if (MustHaveAll || spent == TimeSpan.Zero || spent < Budget) return true;
        HaveLeftSomething = true;
        return false;
    }
}
