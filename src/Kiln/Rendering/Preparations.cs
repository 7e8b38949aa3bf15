using System.Diagnostics;
using System.Numerics;

namespace Kiln;

/// <summary>
/// Draws things once where nobody sees it, a few a frame: so shaders are translated, and meshes and textures brought to the
/// graphics card, before they are needed.
/// </summary>
sealed class Preparations : IDisposable
{
    static readonly TimeSpan budget = TimeSpan.FromMilliseconds(6);

    /// <summary>Stands in where only the material is known: it has all that a corner can have.</summary>
    static readonly Lazy<Mesh> sample = new(static () =>
    {
        var builder = new MeshBuilder { Color = Color.Black, Extra = Vector4.One };
        builder.Quad(new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0));
        return builder.Build("Sample");
    });

    readonly Queue<Preparation> waiting = [];
    GlTarget? target;

    public Task Add(IEnumerable<Material> materials, float fogReach)
    {
        var list = new DrawList();
        return Add(new(list, materials.Distinct().SelectMany(material => list.Only(sample.Value, material)).GetEnumerator(), fogReach));
    }

    public Task Add(IEnumerable<Renderer> renderers, float fogReach)
    {
        var list = new DrawList();
        return Add(new(list, renderers.SelectMany(renderer => renderer.IsDestroyed ? [] : list.Only(renderer)).GetEnumerator(), fogReach));
    }

    /// <summary>Without a window there is nothing to draw, and all are ready in the next frame.</summary>
    public void Step(GlDevice? device)
    {
        var start = Stopwatch.GetTimestamp();
        while (waiting.TryPeek(out var next) && Stopwatch.GetElapsedTime(start) < budget)
        {
            if (device != null && next.Items.MoveNext())
            {
                Draw(device, next);
                continue;
            }
            waiting.Dequeue();
            MainThread.Post(next.Done.SetResult);
        }
    }

    public void Dispose() => target?.Release();

    Task Add(Preparation preparation)
    {
        waiting.Enqueue(preparation);
        return preparation.Done.Task;
    }

    void Draw(GlDevice device, Preparation next)
    {
        target ??= new(device, 4, 4);
        if (target.Smooth is { } smooth) smooth.Use();
        else target.Use();
        // All corners fall on one point.
        device.Begin(new() { ToClip = new() { M44 = 1 }, Screen = Vector4.One });
        device.Uploads.MustHaveAll = true;
        device.Draw(next.List, [next.Items.Current], next.FogReach);
        device.Uploads.MustHaveAll = false;
    }

    sealed record Preparation(DrawList List, IEnumerator<DrawItem> Items, float FogReach)
    {
        public TaskCompletionSource Done { get; } = new();
    }
}
