/*
 * Start builds one looping sequence: a punch of the position, then a pause of WaitTime.
 */
using System.Numerics;

namespace Vesk.Effects;

/// <summary>Shakes its actor again and again.</summary>
public sealed class EzSpriteMove : Component
{
    /// <summary>
    /// Stays at zero unless it is set, which moves nothing.
    /// </summary>
    public Vector3 PunchPosition { get; init; }
    public double PunchDuration { get; init; } = 0.3;
    public double WaitTime { get; init; } = 1;

    protected override void Start() => Tweens.Sequence(this)
        .Append(Transform.PunchPosition(PunchPosition, PunchDuration, vibrations: 3))
        .AppendInterval(WaitTime)
        .Loop();
}
