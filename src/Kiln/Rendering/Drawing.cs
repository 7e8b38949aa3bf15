using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Draws the layers of a picture: cameras with OpenGL, canvases with Skia.</summary>
sealed class Drawing : IDisposable
{
    readonly IReadOnlyList<Renderer> renderers;

    public Drawing(IGlSurface surface, IReadOnlyList<Renderer> renderers)
    {
        this.renderers = renderers;
        Device = new(surface);
        // Skia is built on the device, so it is made after it and disposed of before it.
        Skia = new(Device, surface);
    }

    public GlDevice Device { get; }

    public SkiaPainter Skia { get; }

    public void BeginFrame()
    {
        Device.ReleaseForgotten();
        Device.Uploads.BeginFrame();
    }

    /// <summary>Finds out what a layer shows: the same fingerprint twice means the same pixels, unless it moves by itself.</summary>
    public (Fingerprint Print, bool IsMoving) Look(DrawStep step)
    {
        // A canvas is known by its hash code and its version alone, and is never reported as
        // moving.
        if (step.Camera is not { } camera) return (Fingerprint.Start.With(step.Canvas!.GetHashCode()).With(step.Canvas.Version), false);
        var light = camera.Lighting ?? Lighting.Everywhere;
        // Clip matrix, clearing, background, hidden part and light are hashed first; Fill gets
        // this print, and the list's own fingerprint is the result.
        var print = Fingerprint.Start.With(camera.ToClip.GetHashCode()).With((int)camera.Clear).With(camera.Background.GetHashCode())
            .With(camera.HiddenBottom.GetHashCode()).With(light.GetHashCode()).With(light.Version).With(MaterialValues.Everywhere.VersionWithTextures);
        var list = camera.DrawList;
        list.Fill(camera, renderers, print);
        return (list.Fingerprint, list.IsMoving || camera.Effects.Exists(effect => effect.Enabled));
    }

    /// <param name="isLowest">Whether nothing lies below them, so that whatever they leave uncovered has to be cleared first.</param>
    public void Draw(ReadOnlySpan<DrawStep> steps, GlTarget target, bool isLowest)
    {
        // A lowest camera that clears to a colour or sky covers old pixels itself. With no steps,
        // a canvas, or a camera that clears only depth or nothing, they would shine through.
        if (isLowest && (steps.IsEmpty || steps[0].Camera is not { Clear: CameraClear.Color or CameraClear.Sky }))
        {
            target.Use();
            Device.Clear(Color.Clear, depth: true);
        }
        for (var i = 0; i < steps.Length;)
        {
            if (steps[i].Camera is { } camera)
            {
                Draw(camera, target);
                i++;
                continue;
            }
            // For camera, canvas, canvas, camera this starts at 1, stops at 3 and paints steps 1
            // and 2 together.
            var first = i;
            while (i < steps.Length && steps[i].Canvas != null) i++;
            Paint(steps[first..i], target, target.Size, null, isLowest: false);
        }
    }

    /// <summary>Paints canvases, one over the other.</summary>
    /// <param name="target">Null is the window.</param>
    /// <param name="part">Only this area changes.</param>
    /// <param name="isLowest">Whether there is nothing below them.</param>
    public void Paint(ReadOnlySpan<DrawStep> canvases, GlTarget? target, Vector2 size, SKRectI? part, bool isLowest)
    {
        using var surface = Skia.Begin(target, size);
        // Corner mode overrides the area asked for.
        if (Device.DrawsOnlyCorner) part = new(0, 0, GlDevice.Corner, GlDevice.Corner);
        if (part is { } area) surface.Canvas.ClipRect(area);
        // Comes after the clip, so pixels outside the area survive.
        if (isLowest) surface.Canvas.Clear(SKColors.Transparent);
        foreach (var step in canvases) step.Canvas!.Paint(surface.Canvas, size);
        Skia.End();
    }

    public void Dispose()
    {
        Skia.Dispose();
        Device.Dispose();
    }

    void Draw(Camera camera, GlTarget target)
    {
        var fogReach = (camera.Lighting ?? Lighting.Everywhere).FogReach;
        var smooth = target.Smooth;
        // These two ways of clearing keep the colours of the layers below, so the samples must
        // hold them before anything is drawn over them.
        if (camera.Clear is CameraClear.Depth or CameraClear.Nothing) smooth?.TakeOver();
        Begin(camera, target, smooth);
        // A sky camera without a sky falls back to its background; with one, the colour isn't
        // cleared here.
        var background = camera.Clear == CameraClear.Color || camera is { Clear: CameraClear.Sky, Sky: null } ? camera.Background : (Color?)null;
        Device.Clear(background, camera.Clear != CameraClear.Nothing);
        var items = camera.DrawList.Items;
        // Each effect splits the remaining items, which must be sorted by queue. With queues 1, 1,
        // 3 and an effect after 2, two items are drawn, then the effect, then the last item.
        foreach (var effect in camera.Effects.Where(effect => effect.Enabled).OrderBy(effect => effect.AfterQueue))
        {
            var count = 0;
            while (count < items.Length && items[count].Queue <= effect.AfterQueue) count++;
            Device.Draw(camera.DrawList, items[..count], fogReach);
            items = items[count..];
            // The effect reads and writes the target, so it needs the finished samples there and
            // no clipping. Afterwards its result goes back into the samples, and Begin restores
            // the framebuffer, the clip and the frame data that the effect may have changed.
            smooth?.HandBack();
            Device.Clip(target, 0);
            using (var picture = new CameraPicture(camera, target, Device)) effect.Draw(picture);
            smooth?.TakeOver();
            Begin(camera, target, smooth);
        }
        Device.Draw(camera.DrawList, items, fogReach);
        smooth?.HandBack();
        Device.Clip(target, 0);
    }

    void Begin(Camera camera, GlTarget target, GlSmoothTarget? smooth)
    {
        if (smooth != null) smooth.Use();
        else target.Use();
        Device.Clip(target, camera.HiddenBottom);
        Device.Begin(FrameBlock.Of(camera, target.Size));
    }
}
