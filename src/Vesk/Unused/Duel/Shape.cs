using System.Numerics;

namespace Vesk.Duel;

/// <summary>A shape that somebody has drawn in the air.</summary>
/// <param name="Normal">Away from the viewer; for triangles and stars of any length.</param>
/// <param name="Up">The direction in its plane that comes closest to upwards.</param>
/// <param name="Trail">The points that it was made of: a circle's from the oldest on, otherwise the corners from the newest on.</param>
public sealed record Shape(ShapeType Type, Vector3 Position, Vector3 Normal, Vector3 Up, Quaternion Rotation, Vector3 Scale, IReadOnlyList<Vector3> Trail);
