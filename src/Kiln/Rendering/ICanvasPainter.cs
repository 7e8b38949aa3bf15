using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>A canvas as the screen sees it. Added by <see cref="Display.Add"/> when the canvas is enabled, removed when it is disabled.</summary>
interface ICanvasPainter
{
    /// <summary>Higher values are in front, across all scenes. Among equals, the one added last is in front.</summary>
    int Order { get; }

    /// <summary>The camera that draws it after its models; null puts it above all cameras.</summary>
    Camera? Camera { get; }

    /// <summary>Whether it currently hides everything below it, which then isn't drawn.</summary>
    bool HidesOthers => false;

    /// <summary>Whether cameras below it keep their last picture for now.</summary>
    bool FreezesCameras => false;

    /// <summary>Changes whenever it would look different, including its textures (<see cref="Texture.Version"/>). Read once a frame.</summary>
    long Version { get; }

    /// <summary>The area that may have changed since the last call, in pixels of a target of this size; null is everywhere.</summary>
    SKRect? TakeDirty(Vector2 size) => null;

    /// <summary>
    /// Paints it into a target of this many pixels; 0, 0 is the upper left corner. Only what lies within the canvas's clip is needed.
    /// Leaves the canvas's state as it was.
    /// </summary>
    void Paint(SKCanvas canvas, Vector2 size);
}
