namespace Vesk.Cutscene;

/// <summary>Plays one of the scene's effects at a bone, at the speed of the scene.</summary>
/// <param name="Bone">Returns null once its footballer is gone.</param>
sealed record EffectPlay(Func<Transform?> Bone) : Act<Actor>
{
    Actor? effect;

    protected override void Begin(Take take, Actor bound)
    {
        effect = bound;
        Follow(bound);
        bound.ActiveSelf = true;
    }

    protected override void Frame(Take take, Actor bound, double time)
    {
        Follow(bound);
        foreach (var system in bound.AllInChildren<ParticleSystem>()) system.SimulationSpeed = (float)take.Speed;
    }

    protected override void Close(Take take) => effect.Live()?.ActiveSelf = false;

    void Follow(Actor bound)
    {
        if (Bone() is { } bone) bound.Transform.Position = bone.Position;
    }
}
