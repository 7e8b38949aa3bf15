using System.Numerics;

namespace Kiln;

/// <summary>What the walking keys say at the moment.</summary>
readonly record struct WalkingKeys(Vector2 Direction, float Turn = 0, bool Runs = false);
