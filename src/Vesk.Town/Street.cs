using System.Numerics;

namespace Vesk.Town;

/// <summary>A piece of a way, told by its middle line.</summary>
public sealed record Street(StreetKind Kind, Vector2[] Line, bool IsBridge = false);
