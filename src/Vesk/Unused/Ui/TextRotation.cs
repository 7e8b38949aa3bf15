namespace Vesk;

/// <summary>Turns its object about its own upright axis without end.</summary>
public sealed class TextRotation : Component
{
    /// <summary>In degrees a frame.</summary>
    public float X { get; set; }

    protected override void Update() => Transform.LocalRotation *= Angles.ToRotation(new(0, X, 0));
}
