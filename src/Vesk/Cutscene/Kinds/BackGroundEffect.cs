using Vesk.Content.Cutscenes;
using Vesk.Effects;

namespace Vesk.Cutscene;

/// <summary>Replaces the stadium with speed lines rushing by.</summary>
sealed record BackGroundEffect(LinesCue Lines, POWER_TYPE Usual) : Act<SpeedLines>
{
    /// <summary>Frames per second of scene time, so that slow motion slows them down.</summary>
    const float Speed = 6;

    /// <summary>Seconds to fade in and out: too fast to notice, but without the flash of a hard cut.</summary>
    const float Fade = 0.07f;

    protected override void Begin(Take take, SpeedLines bound)
    {
        bound.Paint(Palette.Energy(Lines.Color == POWER_TYPE.None ? Usual : Lines.Color), Lines.Degrees);
        bound.Enabled = true;
    }

    protected override void Frame(Take take, SpeedLines bound, double time)
    {
        var share = Math.Clamp(Math.Min(time, Lines.Length - time) / Fade, 0, 1);
        bound.Cover(Lines.Distance, Lines.Range, Lines.Volume * (float)share);
        bound.Move((float)time * Speed);
    }

    protected override void End(Take take, SpeedLines bound) => bound.Enabled = false;
}
