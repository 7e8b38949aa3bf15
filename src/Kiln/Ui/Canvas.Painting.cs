using System.Numerics;
using SkiaSharp;

namespace Kiln;

public sealed partial class Canvas
{
    UiPainter? painter;
    SKPicture? kept;
    Vector2 keptSize;
    long changes;
    long painted = -1;

    /// <summary>Something on it looks different.</summary>
    internal void Redraw()
    {
        changes++;
        KilnHost.Current.Ui.Changes++;
        if (!IsSeparate) Actor.Parent?.Canvas?.Redraw();
    }

    long ICanvasPainter.Version
    {
        get
        {
            if (painter != null && (painter.IsUnsettled || TexturesChanged(painter)))
            {
                painter.IsUnsettled = false;
                changes++;
            }
            return Root.standsInWorld ? changes + Transform.Version : changes;
        }
    }

    void ICanvasPainter.Paint(SKCanvas canvas, Vector2 size) => Paint(canvas, size, canvas.Context != null);

    /// <param name="usesRasters">Shows drawn pictures as pixels, which is what a graphics card is fast with.</param>
    internal void Paint(SKCanvas canvas, Vector2 size, bool usesRasters)
    {
        painter ??= new();
        painter.Rasters = usesRasters ? KilnHost.Current.Ui.Rasters : null;
        if (Root.standsInWorld)
        {
            PaintTree(canvas, size);
            return;
        }
        if (painted != changes || keptSize != size)
        {
            Forget();
            (painted, keptSize) = (changes, size);
            PaintTree(canvas, size);
            return;
        }
        if (kept == null)
        {
            using var recorder = new SKPictureRecorder();
            PaintTree(recorder.BeginRecording(new(0, 0, size.X, size.Y)), size);
            kept = recorder.EndRecording();
        }
        canvas.DrawPicture(kept);
    }

    /// <summary>Paints it as it is now into a target of this many pixels.</summary>
    internal void PaintTree(SKCanvas canvas, Vector2 size)
    {
        painter ??= new();
        var area = new SKRect(0, 0, size.X, size.Y);
        var root = Root;
        if (root.standsInWorld)
        {
            if (root.camera is not { } camera) return;
            var toTarget = camera.ToClip * new Matrix4x4(size.X / 2, 0, 0, 0, 0, -size.Y / 2, 0, 0, 0, 0, 1, 0, size.X / 2, size.Y / 2, 0, 1);
            painter.Paint(this, canvas, Matrix3x2.Identity, toTarget, area);
            return;
        }
        var up = root.ToPixels(size);
        var view = root.FromWorld * new Matrix3x2(up.M11, 0, 0, -up.M22, up.M31, size.Y - up.M32);
        if (!root.fillsScreen) area = root.AreaIn(size);
        painter.Paint(this, canvas, view, null, area);
    }

    static bool TexturesChanged(UiPainter painter)
    {
        foreach (var (texture, version) in painter.Textures)
            if (texture.Version != version) return true;
        foreach (var (material, version) in painter.Materials)
            if (material.Version != version) return true;
        return false;
    }

    void Forget()
    {
        kept?.Dispose();
        kept = null;
        painted = -1;
    }
}
