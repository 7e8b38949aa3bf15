using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>A canvas as the screen sees it. Added by <see cref="Display.Add"/> when the canvas goes on, removed when it goes off.</summary>
interface ICanvasPainter
{
    /// <summary>Larger is further in front, over all scenes. Of equal ones the later added is in front.</summary>
    int Order { get; }

    /// <summary>The camera that draws it after its models; null puts it above all cameras.</summary>
    Camera? Camera { get; }

    /// <summary>Nothing below it can be seen at the moment, so nothing of that is drawn.</summary>
    bool HidesOthers => false;

    /// <summary>The cameras below it keep their picture for now.</summary>
    bool CalmsCameras => false;

    /// <summary>Another number whenever it would look different, textures included (<see cref="Texture.Version"/>). Asked once a frame.</summary>
    long Version { get; }

    /// <summary>Where it may look different since the last call, in pixels of a target of this size; null is everywhere.</summary>
    SKRect? TakeSpoilt(Vector2 size) => null;

    /// <summary>
    /// Paints it into a target of this many pixels; 0, 0 is the upper left corner. Only what lies within the canvas's clip is needed.
    /// State left on the canvas is restored.
    /// </summary>
    void Paint(SKCanvas canvas, Vector2 size);
}
