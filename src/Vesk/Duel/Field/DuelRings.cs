using Vesk.Content.People;
using Vesk.Cutscene;
using Vesk.Effects;

namespace Vesk.Duel;

/// <summary>Rings at the feet of both, in the colour in which each waits, and the glow of a special skill.</summary>
public sealed class DuelRings : Component
{
    const float Size = 1.1f, Height = 0.02f;

    (SoccerPlayer Player, Actor Ring)[] shown = [];
    EffectListItem? aura;
    POWER_TYPE skill;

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

    /// <summary>Around the user's footballer, as long as he could throw a special skill of this colour.</summary>
    public void ShowSkill(POWER_TYPE color)
    {
        if (color == skill) return;
        skill = color;
        EffectManager.Instance?.EffectStop(aura, clear: false);
        aura = color != POWER_TYPE.None && shown is [var (user, _), ..] && HipsOf(user) is { } hips ? EffectManager.Instance?.EffectPlay("Eff_Hissastsu_" + color, hips) : null;
    }

    public void Hide()
    {
        ShowSkill(POWER_TYPE.None);
        shown = [];
        Mine.ActiveSelf = Enemy.ActiveSelf = false;
    }

    protected override void LateUpdate()
    {
        foreach (var (player, ring) in shown)
        {
            if (!player.IsAlive()) continue;
            var place = HipsOf(player) is { } hips ? hips.Transform.Position : player.Transform.Position;
            ring.Transform.Position = place with { Y = Height };
        }
    }

    static Actor? HipsOf(SoccerPlayer player) => player.IsAlive() ? player.modelObj.Find("Root/Hips") : null;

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
