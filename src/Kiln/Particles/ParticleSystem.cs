using System.Numerics;

namespace Kiln;

/// <summary>
/// Emits particles at its actor's place: in the world, or on a canvas if the actor has a rectangle. On a canvas they fly in its plane.
/// </summary>
public sealed class ParticleSystem(ParticleEffect effect) : Component
{
    static int count;

    readonly ParticleCloud cloud = new(effect, Interlocked.Increment(ref count));
    float time;
    bool isRunning;

    public ParticleEffect Effect => effect;

    /// <summary>Whether it begins whenever its actor becomes active.</summary>
    public bool PlaysOnEnable { get; init; } = true;

    public float SimulationSpeed { get; set; } = 1;

    /// <summary>Multiplies the colour of all particles, including those already emitted.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Whether it is emitting, or will be once it is no longer paused.</summary>
    public bool IsEmitting { get; private set; }

    public bool IsPaused => !isRunning && !IsStopped;

    /// <summary>Whether it emits nothing and no particles are left.</summary>
    public bool IsStopped => !IsEmitting && cloud.Count == 0;

    public int Count => cloud.Count;

    /// <summary>Starts, or resumes after a pause. Does nothing while it is playing.</summary>
    public void Play(bool withChildren = true) => Do(withChildren, static system =>
    {
        if (system.isRunning && system.IsEmitting) return;
        if (!system.IsEmitting) system.time = -system.Effect.Delay;
        system.IsEmitting = true;
        system.isRunning = true;
    });

    public void Pause(bool withChildren = true) => Do(withChildren, static system => system.isRunning = false);

    /// <summary>Stops emitting; particles already emitted live on unless cleared.</summary>
    public void Stop(bool clear = false, bool withChildren = true) => Do(withChildren, system =>
    {
        system.IsEmitting = false;
        if (clear) system.cloud.Clear();
        system.isRunning = system.cloud.Count > 0;
    });

    internal ReadOnlySpan<Particle> Particles => cloud.Particles;

    /// <summary>From the particles' space to world space.</summary>
    internal Matrix4x4 ToWorld => Effect.StaysInWorld ? Matrix4x4.Identity : Transform.ToWorld;

    protected override void Awake()
    {
        if (Actor.HasRect) Actor.Add(new ParticleGraphic(this));
        else Actor.Add(new ParticleRenderer(this));
    }

    protected override void OnEnable()
    {
        if (PlaysOnEnable) Play(withChildren: false);
    }

    protected override void OnDisable() => Stop(clear: true, withChildren: false);

    protected override void LateUpdate()
    {
        if (!isRunning) return;
        var seconds = Time.Delta * SimulationSpeed;
        cloud.Move(seconds);
        if (IsEmitting) Emit(seconds);
        if (IsStopped) isRunning = false;
    }

    void Emit(float seconds)
    {
        var place = Effect.StaysInWorld ? Transform.ToWorld : Matrix4x4.Identity;
        for (var end = time + seconds; ;)
        {
            cloud.Emit(MathF.Max(0, time), MathF.Max(0, MathF.Min(end, Effect.Duration)), place);
            time = end;
            if (end < Effect.Duration) return;
            IsEmitting = Effect.Loops && Effect.Duration > 0;
            if (!IsEmitting) return;
            (time, end) = (0, end - Effect.Duration);
        }
    }

    void Do(bool withChildren, Action<ParticleSystem> what)
    {
        if (!withChildren) what(this);
        else foreach (var system in Actor.AllInChildren<ParticleSystem>(alsoInactive: true).ToArray()) what(system);
    }
}
