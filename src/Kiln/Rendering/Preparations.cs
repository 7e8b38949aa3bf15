using System.Diagnostics;
using System.Numerics;

namespace Kiln;

/// <summary>
/// Draws things once out of sight, a few per frame, so that shaders are compiled, and meshes and
/// textures uploaded, before they are needed.
/// </summary>
sealed class Preparations : IDisposable
{
    /// <summary>Width and height in pixels. Like most windows, not a power of two: some drivers compile separate shaders for such textures.</summary>
    const int Size = 12;

    static readonly TimeSpan budget = TimeSpan.FromMilliseconds(6);

    /// <summary>Used where only the material is known; its corners have every attribute.</summary>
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
        return Add(list, materials.Distinct().SelectMany(material => list.Only(sample.Value, material)), fogReach);
    }

    public Task Add(IEnumerable<Renderer> renderers, float fogReach)
    {
        var list = new DrawList();
        return Add(list, renderers.SelectMany(renderer => renderer.IsDestroyed ? [] : list.Only(renderer)), fogReach);
    }

    public Task Add(CameraEffect effect, Camera camera) => Add([(device, target) =>
    {
        if (camera.IsDestroyed) return;
        using var picture = new CameraPicture(camera, target, device);
        effect.Draw(picture);
    }]);

    /// <summary>Without a window there is nothing to draw, and all are ready in the next frame.</summary>
    public void Advance(GlDevice? device)
    {
        var start = Stopwatch.GetTimestamp();
        while (waiting.TryPeek(out var next) && Stopwatch.GetElapsedTime(start) < budget)
        {
            if (device != null && next.Steps.MoveNext())
            {
                device.Uploads.MustHaveAll = device.IsUnseen = true;
                try
                {
                    next.Steps.Current(device, target ??= new(device, Size, Size));
                }
                finally
                {
                    device.Uploads.MustHaveAll = device.IsUnseen = false;
                }
                continue;
            }
            waiting.Dequeue();
            MainThread.Post(next.Done.SetResult);
        }
    }

    public void Dispose() => target?.Release();

    /// <summary>Collapses all corners to one point.</summary>
    Task Add(DrawList list, IEnumerable<DrawItem> items, float fogReach) => Add(items.Select(item => (Step)((device, target) =>
    {
        if (target.Smooth is { } smooth) smooth.Use();
        else target.Use();
        device.Begin(new() { ToClip = new() { M44 = 1 }, Screen = Vector4.One });
        device.Draw(list, [item], fogReach);
    })));

    Task Add(IEnumerable<Step> steps)
    {
        var preparation = new Preparation(steps.GetEnumerator());
        waiting.Enqueue(preparation);
        return preparation.Done.Task;
    }

    delegate void Step(GlDevice device, GlTarget target);

    sealed record Preparation(IEnumerator<Step> Steps)
    {
        public TaskCompletionSource Done { get; } = new();
    }
}
