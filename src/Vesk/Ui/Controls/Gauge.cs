using System.Globalization;

namespace Vesk;

/// <summary>How much of something there is.</summary>
public sealed class Gauge : Component
{
    public required Image Track { get; init; }
    public required Label Caption { get; init; }
    public required Label Numbers { get; init; }
    public required GaugeKind Kind { get; init; }
    public required bool OnDark { get; init; }

    /// <summary>The text between the two numbers. If set, the second number has the secondary text colour.</summary>
    public string? Slash { get; set; }

    public float Value { get; private set; }
    public float Max { get; private set; } = 1;

    public void Set(float value, float max)
    {
        (Value, Max) = (value, max);
        Track.Picture = Draw.Gauge(Max > 0 ? value / Max : 0, Kind, OnDark);
        var accent = Kind == GaugeKind.Hearts ? Palette.TextOnLightDanger : OnDark ? Palette.TextOnDarkAccent : Palette.TextOnLightAccent;
        var rest = (Slash ?? " / ") + Written(Max);
        if (Slash != null) rest = $"<color=#{(OnDark ? Palette.TextOnDarkSecond : Palette.TextOnLightSecond).ToHex()}>{rest}</color>";
        Numbers.Text = $"<color=#{accent.ToHex()}>{Written(value)}</color>{rest}";
    }

    /// <summary>Shows it as full, with one number.</summary>
    public void SetFull(float value)
    {
        (Value, Max) = (value, value);
        Track.Picture = Draw.Gauge(1, Kind, OnDark);
        Numbers.Text = Written(value);
    }

    static string Written(float number) => MathF.Round(number).ToString("N0", CultureInfo.CurrentCulture);
}
