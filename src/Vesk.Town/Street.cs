using System.Numerics;

namespace Vesk.Town;

/// <summary>A street, path or railway, given by its centre line.</summary>
public sealed record Street(StreetKind Kind, Vector2[] Line, bool IsBridge = false);
