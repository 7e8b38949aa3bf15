using System.Numerics;

namespace Vesk.Content.People;

/// <summary>A body defined by the distance of any point from its surface, negative inside.</summary>
abstract class Solid
{
    public abstract float Distance(Vector3 p);
}
