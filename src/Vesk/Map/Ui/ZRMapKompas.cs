namespace Vesk.Map;

/// <summary>The compass needle: it points north, however the view is turned.</summary>
sealed class ZRMapKompas : Component
{
    public required Transform Needle { get; init; }

    protected override void LateUpdate()
    {
        if (ZRMapMain.Instance is { } map) Needle.LocalAngles = new(0, 0, MathF.Round(map.MapOrbit.CurrentAngle));
    }
}
