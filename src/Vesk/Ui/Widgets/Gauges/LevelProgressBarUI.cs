/*
 * Shows a level on a plate and, in a gauge, the points gained since that level's base.
 */
namespace Vesk;

/// <summary>A level and the way to the next one.</summary>
public sealed class LevelProgressBarUI : Component
{
    public required Chip LevelPlate { get; init; }
    public required Gauge ExpGauge
    {
        get;
        init
        {
            field = value;
            value.Slash = " /";
        }
    }

    public int Level
    {
        set => LevelPlate.Label.Text = GameText.GetText("Word_Level") + value;
    }

    /// <summary>
    /// With Point 150, BasePoint 100 and NextPoint 300 the gauge shows 50 of 200.
    /// </summary>
    public void SetExpGauge(LevelStatusValue value) => ExpGauge.Set(value.Point - value.BasePoint, value.NextPoint - value.BasePoint);
}
