/*
 * Registers the animation step and the display's drawing, preparing and disposal as systems, each
 * for its own frame phase.
 */
namespace Kiln;

public sealed partial class KilnHost
{
    internal Display Display { get; } = new();

    internal List<Collider> Colliders { get; } = [];

    partial void JoinDrawing()
    {
        Systems.Add(FramePhase.Animation, Animation.Step);
        Systems.Add(FramePhase.Drawing, Display.Draw);
        Systems.Add(FramePhase.End, Display.Prepare);
        Systems.Add(FramePhase.Shutdown, Display.Dispose);
    }
}
