using System.Numerics;

namespace Kiln;

/// <summary>Briefly shakes the cameras that are controlled by a <see cref="CameraBrain"/>.</summary>
public sealed class ImpulseSource : Component
{
    float age = float.PositiveInfinity;
    Take? take;

    /// <summary>How far, in metres.</summary>
    public float Strength { get; set; } = 0.1f;

    /// <summary>In seconds.</summary>
    public float Duration { get; set; } = 0.3f;

    /// <param name="during">Slow motion in this take also slows the shaking.</param>
    public void Fire(Take? during = null) => (age, take) = (0, during);

    /// <summary>To the camera's right and up.</summary>
    internal Vector3 Shift
    {
        get
        {
            if (age >= Duration) return default;
            var rest = 1 - age / Duration;
            return new Vector3(MathF.Sin(71 * age), MathF.Sin(93 * age), 0) * Strength * rest * rest;
        }
    }

    protected override void OnEnable() => KilnHost.Current.Impulses.Add(this);

    protected override void OnDisable() => KilnHost.Current.Impulses.Remove(this);

    protected override void Update() => age += Time.Delta * (float)(take is { IsOver: false } ? take.Speed : 1);
}
