using System.Numerics;

namespace Vesk.Cutscene;

/// <summary>Light that is added to somebody, for a track that mixes it.</summary>
sealed record AddColor(Color Color) : Act
{
    public override Vector4 Value => new(Color.R, Color.G, Color.B, Color.A);
}
