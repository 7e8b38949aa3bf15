using System.Numerics;
using Kiln;

namespace Vesk.App;

/// <summary>A curve through or near its anchor points, told as a line of samples.</summary>
public abstract class CurveBase : Component
{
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
}
