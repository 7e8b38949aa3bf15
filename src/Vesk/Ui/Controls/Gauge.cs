using System.Globalization;
using Kiln;
using Vesk.Content;

namespace Vesk;

/// <summary>How much of something there is.</summary>
public sealed class Gauge : Component
{
    float shown;
    Tween? way;

    public required Image Track { get; init; }
    public required Label Caption { get; init; }
    public required Label Numbers { get; init; }
    public required GaugeKind Kind { get; init; }
    public required bool OnDark { get; init; }

    public float Value { get; private set; }
    public float Max { get; private set; } = 1;

    public void Set(float value, float max)
    {
        way?.Kill();
        (Value, Max) = (value, max);
        Show(value);
    }

    /// <summary>Fills and counts up to a new value. Await it, or <see cref="Set"/> ends it.</summary>
    public Tween CountTo(float value)
    {
        way?.Kill();
        Value = value;
        return way = Tweens.Value(this, () => shown, Show, value, 0.8f).Ease(Ease.OutCubic);
    }

    void Show(float value)
    {
        shown = value;
        Track.Picture = Draw.Gauge(Max > 0 ? value / Max : 0, Kind, OnDark);
        var accent = Kind == GaugeKind.Hearts ? Palette.TextOnLightDanger : OnDark ? Palette.TextOnDarkAccent : Palette.TextOnLightAccent;
        Numbers.Text = $"<color=#{accent.ToHex()}>{Written(value)}</color> / {Written(Max)}";
    }

    static string Written(float number) => MathF.Round(number).ToString("N0", CultureInfo.CurrentCulture);
}
