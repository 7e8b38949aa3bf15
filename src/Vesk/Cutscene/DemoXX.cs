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

    /// <summary>Where the goalkeeper stands whom nobody lends; null in scenes without him.</summary>
    public Actor? Keeper { get; init; }

    /// <summary>Null in scenes without a ball.</summary>
    public Actor? Ball { get; init; }

    /// <summary>One for each shot.</summary>
    public required IReadOnlyList<VirtualCamera> Cameras { get; init; }

    internal Showing? Showing { get; set; }

    internal static DemoXX Build(SceneScript scene)
    {
        Actor[] offence = Mounts("OFF", scene.Offence.Count), defence = Mounts("DEF", scene.Defence.Count);
        var keeper = scene.Keeper == null ? null : new Actor("ANI01");
        var ball = scene.Ball == null ? null : new Actor("BAL01");
        VirtualCamera[] cameras = [.. scene.Shots.Select((_, i) => new Actor($"VCM{i + 1:D2}").Add(new VirtualCamera()))];
        var pivot = new Actor("Pivot") { ActiveSelf = false }.With(offence).With(defence).With([.. cameras.Select(camera => camera.Actor)]);
        foreach (var more in (Actor?[])[keeper, ball])
            if (more != null) pivot.With(more);
        var root = new Actor(scene.Name).With(pivot);
        var director = root.Add(new Director { Wrap = scene.Wrap });
        return root.Add(new DemoXX { Script = scene, Director = director, Pivot = pivot, Offence = offence, Defence = defence, Keeper = keeper, Ball = ball, Cameras = cameras });

        static Actor[] Mounts(string side, int count) => [.. Enumerable.Range(1, count).Select(i => new Actor($"{side}{i:D2}"))];
    }
}
