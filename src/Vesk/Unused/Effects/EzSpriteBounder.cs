using System.Numerics;

namespace Vesk.Effects;

/// <summary>Lets its actor swell again and again.</summary>
public sealed class EzSpriteBounder : Component
{
    /// <summary>Shares of its size.</summary>
    public Vector3 PunchScale { get; init; } = new(0.2f);

    public double PunchDuration { get; init; } = 0.3;
    public double WaitTime { get; init; } = 1;

    protected override void Start() => Tweens.Sequence(this)
        .Append(Transform.PunchScale(Transform.LocalScale * PunchScale, PunchDuration, vibrations: 3))
        .AppendInterval(WaitTime)
        .Loop();
}
