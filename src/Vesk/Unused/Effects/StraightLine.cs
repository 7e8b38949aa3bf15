/*
 * Returns the anchors themselves and sets DividedCount to match, so four points make three parts.
 */
using System.Numerics;

namespace Vesk.Effects;

/// <summary>From anchor to anchor.</summary>
public sealed class StraightLine : CurveBase
{
    public override Vector3[] Evaluate()
    {
        Require(Points.Length >= 2, TooFewPoints);
        var line = Anchors();
        DividedCount = line.Length - 1;
        return line;
    }
}
