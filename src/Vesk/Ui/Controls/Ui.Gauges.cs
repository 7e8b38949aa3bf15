namespace Vesk;

public static partial class Ui
{
    /// <summary>How much of something there is, filled from the left, with the numbers above its right end.</summary>
    public static Gauge Gauge(float value, float max, string caption = "", GaugeKind kind = GaugeKind.Turf, bool onDark = false)
    {
        var actor = Actor.WithRect("Gauge", rect => rect.SizeDelta = new(640, 80));
        var track = Picture(null).On(actor).Fill(0, 54);
        var text = onDark ? Palette.TextOnDark : Palette.TextOnLight;
        var name = Text(TextStyles.Chip.Left() with { Size = 36 }, caption, text).On(actor).Fill(0, 0, 320, 32);
        var numbers = Text(TextStyles.Chip with { Size = 36, Align = TextAlign.Right, Wraps = false }, "", text, readsTags: true).On(actor).Fill(160, 0, 0, 32);
        var gauge = actor.Add(new Gauge { Track = track, Caption = name, Numbers = numbers, Kind = kind, OnDark = onDark });
        gauge.Set(value, max);
        return gauge;
    }

    /// <summary>The user against an opponent.</summary>
    /// <param name="share">The user's part, from 0 to 1.</param>
    public static Meter TugGauge(float share) => Meter("TugGauge", share, 900, 44, Draw.TugGauge);

    /// <summary>One arc, clockwise from the top.</summary>
    public static Meter Ring(float value, bool onDark = false) => Meter("Ring", value, 136, 136, share => Draw.Ring(share, null, onDark));

    /// <summary>One circle for the shares of the three energies, from 0 to 1.</summary>
    public static Image Rings(float red, float blue, float yellow, bool onDark = false) => Picture(Draw.Rings(red, blue, yellow, onDark));

    /// <summary>The seconds that are left, in the flare colour when there are few.</summary>
    public static Countdown Countdown(double seconds)
    {
        var actor = Actor.WithRect("Countdown", rect => rect.SizeDelta = new(272, 120));
        actor.Add(new Image { Picture = Draw.Plate(Palette.Chalk0), TakesTouches = false });
        var label = Text(TextStyles.NumberL.FixedDigits() with { Size = 98, Wraps = false }, "").On(actor).Fill();
        var countdown = actor.Add(new Countdown { Label = label });
        countdown.Left = seconds;
        return countdown;
    }

    static Meter Meter(string name, float share, float width, float height, Func<float, Picture> draw)
    {
        var actor = Actor.WithRect(name, rect => rect.SizeDelta = new(width, height));
        var meter = actor.Add(new Meter { Picture = actor.Add(new Image { TakesTouches = false }), Draw = draw });
        meter.SetNow(share);
        return meter;
    }
}
