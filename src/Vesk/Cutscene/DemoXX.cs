using Vesk.Content.Cutscenes;

namespace Vesk.Cutscene;

/// <summary>A scene that can be played: its director, the nodes that its footballers and ball stand on, and its cameras. One for each key.</summary>
public sealed class DemoXX : Component
{
    public required SceneScript Script { get; init; }
    public required Director Director { get; init; }

    /// <summary>Everything that can be seen hangs below it.</summary>
    public required Actor Pivot { get; init; }

    public required IReadOnlyList<Actor> Offence { get; init; }
    public required IReadOnlyList<Actor> Defence { get; init; }

    /// <summary>Where the scene's own goalkeeper stands; null in scenes without one.</summary>
    public Actor? Keeper { get; init; }

    /// <summary>Null in scenes without a crow.</summary>
    public Crow? Crow { get; init; }

    /// <summary>Null in scenes without a ball.</summary>
    public Actor? Ball { get; init; }

    /// <summary>One for each shot.</summary>
    public required IReadOnlyList<VirtualCamera> Cameras { get; init; }

    public required ImpulseSource Impulse { get; init; }

    /// <summary>In the order of the script; hidden until they play.</summary>
    public required IReadOnlyList<Actor?> Effects { get; init; }

    /// <summary>Null if the ball leaves no tail.</summary>
    public BallRibbon? Ribbon { get; init; }

    internal static DemoXX Build(SceneScript scene)
    {
        Actor[] offence = Mounts("OFF", scene.Offence.Count), defence = Mounts("DEF", scene.Defence.Count);
        var keeper = scene.Keeper == null ? null : new Actor("ANI01");
        var crow = scene.Crow == null ? null : Crow.Build("ANI02");
        var ball = scene.Ball == null ? null : new Actor("BAL01");
        VirtualCamera[] cameras = [.. scene.Shots.Select((_, i) => new Actor($"VCM{i + 1:D2}").Add(new VirtualCamera()))];
        var pivot = new Actor("Pivot") { ActiveSelf = false }.With(offence).With(defence).With([.. cameras.Select(camera => camera.Actor)]);
        var impulse = new Actor("IMP01").Add(new ImpulseSource());
        Actor?[] effects = [.. scene.Effects.Select(MakeEffect)];
        var ribbon = scene.Ghosts.Any(ghost => ghost.What == "BAL") ? BallRibbon.Build() : null;
        foreach (var more in (Actor?[])[keeper, crow?.Actor, ball, impulse.Actor, ribbon?.Actor, .. effects])
            if (more != null) pivot.With(more);
        var root = new Actor(scene.Name).With(pivot);
        var director = root.Add(new Director { Wrap = scene.IsEndless ? Wrap.Loop : Wrap.Hold });
        return root.Add(new DemoXX
        {
            Script = scene,
            Director = director,
            Pivot = pivot,
            Offence = offence,
            Defence = defence,
            Keeper = keeper,
            Crow = crow,
            Ball = ball,
            Cameras = cameras,
            Impulse = impulse,
            Effects = effects,
            Ribbon = ribbon
        });

        static Actor[] Mounts(string side, int count) => [.. Enumerable.Range(1, count).Select(i => new Actor($"{side}{i:D2}"))];
    }

    static Actor? MakeEffect(EffectCue cue, int number)
    {
        var effect = Assets.Load<Mold>("Effects/" + cue.Effect)?.Instantiate(null);
        if (effect == null) Log.Warn($"No effect is called \"{cue.Effect}\".");
        else (effect.Name, effect.ActiveSelf) = ($"Effect{number + 1}", false);
        return effect;
    }
}
