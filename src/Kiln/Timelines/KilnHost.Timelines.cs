/*
 * Holds the enabled impulse sources, which add and remove themselves.
 */
namespace Kiln;

public sealed partial class KilnHost
{
    internal List<ImpulseSource> Impulses { get; } = [];
}
