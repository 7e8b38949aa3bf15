using System.Numerics;

namespace Vesk.Cutscene;

/// <summary>Slow motion, for a track that mixes it.</summary>
sealed record PlaySpeed(float Speed) : Act
{
    public override Vector4 Value => new(Speed, 0, 0, 0);
}
