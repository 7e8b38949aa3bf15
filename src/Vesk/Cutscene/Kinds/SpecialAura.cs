/*
 * Outlines the footballer and starts an effect at his hips, chosen by the colour in its name. The
 * effect keeps the scene's speed while it runs, and End removes the outline and stops it.
 */
using Vesk.Content.People;
using Vesk.Effects;

namespace Vesk.Cutscene;

/// <summary>Makes the footballer doing a special move glow in its colour.</summary>
sealed record SpecialAura(POWER_TYPE Color) : Act<SoccerPlayer>
{
    EffectListItem? aura;

    protected override void Begin(Take take, SoccerPlayer bound)
    {
        bound.ShowOutline(Color);
        aura = EffectManager.Instance?.EffectPlay("Eff_Hissastsu_" + Color, bound.modelObj.Find("Root/Hips"));
    }

    protected override void Frame(Take take, SoccerPlayer bound, double time) => SetPace((float)take.Speed);

    protected override void End(Take take, SoccerPlayer bound)
    {
        if (bound.IsAlive()) bound.ShowOutline(POWER_TYPE.None);
        // Others will reuse the effect.
        SetPace(1);
        EffectManager.Instance?.EffectStop(aura);
    }

    void SetPace(float speed)
    {
        if (!aura.IsAlive()) return;
        // Inactive systems are included, so that none of them keeps a slow speed for the next
        // user.
        foreach (var system in aura!.Actor.AllInChildren<ParticleSystem>(alsoInactive: true)) system.SimulationSpeed = speed;
    }
}
