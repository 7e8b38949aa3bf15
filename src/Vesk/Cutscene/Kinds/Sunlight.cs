namespace Vesk.Cutscene;

/// <summary>Puts the sun where it suits a shot. It moves with cuts only.</summary>
sealed record Sunlight(VirtualCamera Eye) : Act<Camera>
{
    protected override void Begin(Take take, Camera bound)
    {
        var view = Eye.View;
        SoccerStage.LightFrom(bound, view.Target - view.Eye);
    }
}
