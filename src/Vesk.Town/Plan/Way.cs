using System.Numerics;

namespace Vesk.Town.Plan;

/// <summary>A street as planned: a straight line on a patch, so it bends with the avenues.</summary>
sealed record Way(Patch Patch, StreetKind Kind, Vector2 From, Vector2 To)
{
    public Vector2 At(float share) => Patch.At(From.X + (To.X - From.X) * share, From.Y + (To.Y - From.Y) * share);
}
