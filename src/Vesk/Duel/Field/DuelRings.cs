using Vesk.Content.People;
using Vesk.Cutscene;
using Vesk.Effects;

namespace Vesk.Duel;

/// <summary>The marks at both footballers' feet while the cards are played, and the glow of a special skill.</summary>
public sealed class DuelRings : Component
{
    SoccerPlayer? user;
    EffectListItem? aura;
    POWER_TYPE skill;

    public required DuelPlayerSide Mine { get; init; }
    public required DuelPlayerSide Enemy { get; init; }

    public static DuelRings Build(Actor parent)
    {
        var (mine, enemy) = (DuelPlayerSide.Build("Mine"), DuelPlayerSide.Build("Enemy"));
        return parent.With(mine.Actor, enemy.Actor).Add(new DuelRings { Mine = mine, Enemy = enemy });
    }

    public void Show(DuelCast cast, POWER_TYPE mine, POWER_TYPE enemy)
    {
        user = cast.User;
        Mine.Show(cast.User, cast.IsUserAttacking, mine);
        Enemy.Show(cast.Opponent, !cast.IsUserAttacking, enemy);
    }

    /// <summary>Puts a glow around the user's footballer while a special skill of this colour is ready.</summary>
    public void ShowSkill(POWER_TYPE color)
    {
        if (color == skill) return;
        skill = color;
        EffectManager.Instance?.EffectStop(aura, clear: false);
        if (!user.IsAlive()) return;
        user!.ShowOutline(color);
        aura = color == POWER_TYPE.None ? null : EffectManager.Instance?.EffectPlay("Eff_Hissastsu_" + color, user.modelObj.Find("Root/Hips"));
    }

    public void Hide()
    {
        ShowSkill(POWER_TYPE.None);
        Mine.Actor.ActiveSelf = Enemy.Actor.ActiveSelf = false;
    }
}
