using Vesk.Content.People;
using Vesk.Cutscene;

namespace Vesk.Duel;

/// <summary>Rings at the feet of both, in the colour in which each waits.</summary>
public sealed class DuelRings : Component
{
    const float Size = 1.1f, Height = 0.02f;

    (SoccerPlayer Player, Actor Ring)[] shown = [];

    public required Actor Mine { get; init; }
    public required Actor Enemy { get; init; }

    public static DuelRings Build(Actor parent)
    {
        var (mine, enemy) = (Ring(), Ring());
        return parent.With(mine, enemy).Add(new DuelRings { Mine = mine, Enemy = enemy });
    }

    public void Show(DuelCast cast, POWER_TYPE mine, POWER_TYPE enemy)
    {
        Set(Mine, mine);
        Set(Enemy, enemy);
        shown = [(cast.User, Mine), (cast.Opponent, Enemy)];
    }

    public void Hide()
    {
        shown = [];
        Mine.ActiveSelf = Enemy.ActiveSelf = false;
    }

    protected override void LateUpdate()
    {
        foreach (var (player, ring) in shown)
        {
            if (!player.IsAlive()) continue;
            var feet = player.modelObj.Find("Root/Hips") is { } hips ? hips.Transform.Position : player.Transform.Position;
            ring.Transform.Position = feet with { Y = Height };
        }
    }

    static void Set(Actor ring, POWER_TYPE color)
    {
        ring.ActiveSelf = color != POWER_TYPE.None;
        ring.Get<MeshRenderer>()!.Tint = Palette.Energy(color).Base;
    }

    /// <summary>A band round the feet, seen from above.</summary>
    static Actor Ring()
    {
        const int steps = 40;
        const float outer = Size / 2, inner = outer * 0.82f;
        var builder = new MeshBuilder();
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / steps);
            builder.Corner(new(sin * outer, 0, cos * outer), new(0, 1, 0));
            builder.Corner(new(sin * inner, 0, cos * inner), new(0, 1, 0));
        }
        for (var i = 0; i < steps; i++)
        {
            var at = i * 2;
            builder.Triangle(at, at + 2, at + 1);
            builder.Triangle(at + 1, at + 2, at + 3);
        }
        var actor = new Actor("Ring") { ActiveSelf = false };
        actor.Add(new MeshRenderer(builder.Build("Ring"), new Material(Shaders.Transparent)));
        return actor;
    }
}
