namespace Vesk.Effects;

/// <summary>One instance of an effect, placed on its topmost object.</summary>
public sealed class EffectListItem : Component
{
    const string UsualAnimation = "state01";

    ParticleSystem[] particles = [];
    Animator[] animators = [];
    (string Name, int Layer) animation;
    Action? endAction;
    long playedAt;
    bool isEnding;

    internal EffectPool Pool { get; init; } = null!;

    public bool IsPlaying { get; private set; }

    /// <summary>Nothing in it moves any more, or nobody can see it.</summary>
    internal bool IsOver => IsDestroyed || !Actor.Active || playedAt < Time.Frame && particles.All(system => system.IsStopped) && (isEnding || !animators.Any(IsRunning));

    internal void Play(string animationName, int layer, Action? end)
    {
        particles = [.. Actor.AllInChildren<ParticleSystem>()];
        animators = [.. Actor.AllInChildren<Animator>()];
        (animation, endAction) = ((animationName.Length > 0 ? animationName : UsualAnimation, layer), end);
        (IsPlaying, isEnding, playedAt) = (true, false, Time.Frame);
        foreach (var system in particles) system.Play(withChildren: false);
        foreach (var animator in animators) animator.Play(animation.Name, layer);
    }

    internal void Pause()
    {
        foreach (var system in particles) system.Pause(withChildren: false);
        foreach (var animator in animators) animator.Speed = 0;
    }

    /// <summary>Emits nothing more, and is over once what remains has gone.</summary>
    internal void Fade()
    {
        isEnding = true;
        foreach (var system in particles) system.Stop(withChildren: false);
    }

    /// <summary>Calls the end action, however it ended.</summary>
    internal void End()
    {
        IsPlaying = false;
        foreach (var animator in animators) animator.Speed = 1;
        var end = endAction;
        endAction = null;
        end?.Invoke();
    }

    /// <summary>A looping animation counts for one round only.</summary>
    bool IsRunning(Animator animator) =>
        animator.State(animation.Layer)?.Name == animation.Name && animator.Layer(animation.Layer).Now is { NormalizedTime: < 1 };
}
