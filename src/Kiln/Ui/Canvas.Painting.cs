/*
 * Decides when a canvas needs painting again and paints it, replaying a recorded picture while
 * nothing changes. Redraw and Lose collect changes in the nearest canvas that is painted
 * separately. Version reports a number that rises with them, TakeDirty narrows them down to areas,
 * and Paint compares the count with the one it painted last. Version has to be read before the
 * other two, because reading it is what counts moved actors and changed fonts.
 */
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
    readonly DirtyActors dirty = new();
    Vector2 placesIn;
    int fonts;

    /// <summary>Marks all of it for repainting, or only an actor and everything below it.</summary>
    internal void Redraw(Actor? where = null)
    {
        changes++;
        KilnHost.Current.Ui.Changes++;
        // A canvas that is part of another passes its own actor up in place of null, so that only
        // its subtree is marked there, not the whole parent.
        if (IsSeparate) dirty.Add(where);
        else Actor.Parent?.Canvas?.Redraw(where ?? Actor);
    }

    /// <summary>Marks where something has disappeared.</summary>
    internal void Lose(SKRect place)
    {
        if (IsSeparate) dirty.Add(place);
        else Actor.Parent?.Canvas?.Lose(place);
    }

    long ICanvasPainter.Version
    {
        get
        {
            if (painter != null && painter.Watched.TakeChanged() is { Count: > 0 } moved)
            {
                changes++;
                foreach (var actor in moved) dirty.Add(actor);
            }
            if (fonts != Fonts.Version)
            {
                fonts = Fonts.Version;
                changes++;
                dirty.Add(null);
            }
            // A canvas in the world looks different when it or its camera moves, so transform
            // changes count as well.
            return Root.standsInWorld ? changes + Transform.Version : changes;
        }
    }

    SKRect? ICanvasPainter.TakeDirty(Vector2 size)
    {
        var (actors, lost) = dirty.Take();
        // Null means that no smaller area can be given. Places noted while painting at another
        // size don't fit this one.
        if (actors == null || painter == null || Root.standsInWorld || placesIn != size) return null;
        return painter.PlacesOf(this, actors, lost, ViewIn(size), AreaOf(size));
    }

    void ICanvasPainter.Paint(SKCanvas canvas, Vector2 size) => Paint(canvas, size, canvas.Context != null);

    /// <param name="usesRasters">Shows drawn pictures as pixels, which a graphics card draws much faster.</param>
    internal void Paint(SKCanvas canvas, Vector2 size, bool usesRasters)
    {
        painter ??= new();
        painter.Rasters = usesRasters ? KilnHost.Current.Ui.Rasters : null;
        (painter.NotesPlaces, placesIn) = (true, size);
        if (Root.standsInWorld)
        {
            PaintTree(canvas, size);
            return;
        }
        // The first paint after a change draws directly, the second records, and later ones only
        // replay. A canvas that changes before each paint thus never pays for recording.
        if (painted != changes || keptSize != size)
        {
            // Must come before the assignment below, as it resets the painted count to -1.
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
        var root = Root;
        if (root.standsInWorld)
        {
            if (root.camera is not { } camera) return;
            // Maps clip space to pixels and turns y down: in a target of 200 x 100, clip -1, 1
            // becomes pixel 0, 0.
            var toTarget = camera.ToClip * new Matrix4x4(size.X / 2, 0, 0, 0, 0, -size.Y / 2, 0, 0, 0, 0, 1, 0, size.X / 2, size.Y / 2, 0, 1);
            painter.Paint(this, canvas, Matrix3x2.Identity, toTarget, AreaOf(size));
        }
        else painter.Paint(this, canvas, ViewIn(size), null, AreaOf(size));
        painter.NotesPlaces = false;
    }

    /// <summary>From world space to pixels of a target, y down.</summary>
    Matrix3x2 ViewIn(Vector2 size)
    {
        var up = Root.ToPixels(size);
        // Flips y: at scale 2, offset 100 and height 1000, a y of 50 lies 200 above the bottom, so
        // at 800 from the top.
        return Root.FromWorld * new Matrix3x2(up.M11, 0, 0, -up.M22, up.M31, size.Y - up.M32);
    }

    /// <summary>The area of a target it may cover.</summary>
    SKRect AreaOf(Vector2 size) => Root.standsInWorld || Root.fillsScreen ? new(0, 0, size.X, size.Y) : Root.AreaIn(size);

    void Forget()
    {
        kept?.Dispose();
        kept = null;
        painted = -1;
    }
}
