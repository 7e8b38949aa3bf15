using Vesk.Effects;

namespace Vesk.Cutscene;

/// <summary>Speed lines along the edge of the picture draw the eye to the middle.</summary>
sealed record ForeGroundEffect : Act<SpeedLines>
{
    protected override void Begin(Take take, SpeedLines bound) => bound.Enabled = true;

    protected override void Frame(Take take, SpeedLines bound, double time) => bound.Move((float)time);

    protected override void End(Take take, SpeedLines bound) => bound.Enabled = false;
}
