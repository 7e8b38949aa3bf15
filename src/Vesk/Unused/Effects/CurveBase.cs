using System.Numerics;

namespace Vesk.Effects;

/// <summary>A curve through or near its anchor points, told as a line of samples.</summary>
public abstract class CurveBase : Component
{
    protected const string TooFewPoints = "必要な数の点が設定されていません。";

    public event EventHandler? ValueChanged;

    /// <summary>Whether the curve returns to its first point.</summary>
    public bool Closed { get; set; }

    /// <summary>How many intervals are wanted. <see cref="Evaluate"/> corrects it to what the segments allow.</summary>
    public int DividedCount { get; set; } = 100;

    public Vector3[] Points { get; set; } = [];

    /// <summary>To be called after values have been changed by hand.</summary>
    public virtual void OnValidate()
    {
        if (Points.Length > 0) DispatchValueChanged();
    }

    public virtual void SetPoints(Vector3[] points) => Points = points;

    public abstract Vector3[] Evaluate();

    protected void DispatchValueChanged() => ValueChanged?.Invoke(this, EventArgs.Empty);

    private protected static void Require(bool condition, string message)
    {
        if (!condition) throw new InvalidOperationException(message);
    }

    /// <summary>Gives every segment the same number of intervals, at least one.</summary>
    private protected void Correct(int segments) => DividedCount = Math.Max(segments, DividedCount - DividedCount % segments);

    /// <summary>Walks through all segments, each from 0 to 1.</summary>
    private protected Vector3[] Sample(int segments, Func<int, float, Vector3> pointAt, bool withEnd = true)
    {
        var steps = DividedCount / segments;
        var step = 1f / steps;
        var line = new Vector3[DividedCount + (withEnd ? 1 : 0)];
        for (var i = 0; i < DividedCount; i++) line[i] = pointAt(i / steps, i % steps * step);
        if (withEnd) line[^1] = pointAt(segments - 1, 1);
        return line;
    }

    private protected Vector3[] Anchors() => Closed ? [.. Points, Points[0]] : [.. Points];
}
