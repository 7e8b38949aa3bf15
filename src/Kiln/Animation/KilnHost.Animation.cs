/*
 * Creates the animation loop together with the host that owns it.
 */
namespace Kiln;

public sealed partial class KilnHost
{
    internal AnimationLoop Animation { get; } = new();
}
