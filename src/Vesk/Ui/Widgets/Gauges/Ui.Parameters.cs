/*
 * Builds small displays of strength, check-ins and levels out of pictures, labels and gauges. Each
 * method lays out the parts, then adds a component that holds them and changes them when its
 * values are set. Positions and the order of parts must therefore agree with what that component
 * does later.
 */
namespace Vesk;

public static partial class Ui
{
    /// <summary>Both sides' combat power over a gauge where they push against each other. For dark pages.</summary>
    public static DoubleGaugeUI DoubleGauge()
    {
        var actor = Actor.WithRect("DoubleGauge", rect => rect.SizeDelta = new(940, 156));
        var gauge = Picture(Draw.TugGauge(0.5f)).On(actor).Fill(0, 112);
        // A child of the gauge, because DoubleGaugeUI sets its anchors as shares of the gauge's
        // width.
        var boost = Picture(Draw.Plate(Palette.Turf300, 0, shadow: false)).On(gauge).Fill();
        // The two numbers split the width of 940 at 470 and end 60 above the bottom; the gauge
        // begins at 112, which leaves a gap of 16.
        var you = Text(TextStyles.NumberL.FixedDigits().Left() with { Size = 92, Wraps = false }, "0", Palette.TextOnDarkAccent).On(actor).Fill(0, 0, 470, 60);
        var vs = Text(TextStyles.NumberL.FixedDigits().Right() with { Size = 92, Wraps = false }, "0", Palette.Rival200).On(actor).Fill(470, 0, 0, 60);
        var text = GameText.GetText("CpBoosterUp");
        var youBoost = Tag(text, Palette.Turf300, Palette.TextOnTurf).On(actor).Pin(Corner.TopLeft, 300, -24);
        var vsBoost = Tag(text, Palette.Rival200, Palette.TextOnLight).On(actor).Pin(Corner.TopRight, -300, -24);
        var ui = actor.Add(new DoubleGaugeUI { GaugeImage = gauge, BoostImage = boost, YouCPText = you, VsCPText = vs, YouBoostText = youBoost, VsBoostText = vsBoost });
        // Hides both booster tags and puts the border in the middle, which needs all the parts in
        // place.
        ui.Initialize();
        return ui;
    }

    /// <summary>A player's three energies: a circle, with the numbers below it or at its right.</summary>
    public static CircleParameterUI CircleParameter(bool onDark = false, bool isWide = false)
    {
        var actor = Actor.WithRect("CircleParameter", rect => rect.SizeDelta = isWide ? new(280, 156) : new(236, 290));
        var rings = Rings(0, 0, 0, onDark).On(actor);
        if (isWide) rings.Pin(Corner.Left, 0, 0, 152, 152);
        else rings.Pin(Corner.Top, 0, 0, 222, 222);
        // CircleParameterUI fills its numbers by position as red, blue, yellow, although its Setup
        // takes yellow before blue. Another order here would put numbers beside the wrong marks.
        POWER_TYPE[] powers = [POWER_TYPE.Red, POWER_TYPE.Blue, POWER_TYPE.Yellow];
        var numbers = Array.ConvertAll(powers, power =>
            IconText(Draw.Mark(power, onDark), "0", TextStyles.Chip with { Size = isWide ? 36 : 34 }, onDark ? Palette.TextOnDark : null, 28));
        for (var i = 0; i < numbers.Length; i++)
        {
            numbers[i].On(actor);
            // Rows begin at 2, 54 and 106, so the last ends at 154 of 156.
            if (isWide) numbers[i].Pin(Corner.TopLeft, 178, -2 - 52 * i, 100, 48);
            else numbers[i].Pin(Corner.BottomLeft, 82 * i - 4, 0, 80, 48);
        }
        return actor.Add(new CircleParameterUI { Rings = rings, Numbers = numbers, OnDark = onDark });
    }

    /// <summary>A stadium's check-ins, with a mark at the number that keeps the level.</summary>
    public static CheckinCountGaugeUI CheckinCountGauge(string caption)
    {
        // A maximum of 1 keeps the division in PlaceMark from being by zero before the real count
        // is set.
        var gauge = Gauge(0, 1, caption);
        // Pinned on the track without an offset, so PlaceMark need only move the anchor: 30 of 40
        // puts it at 0.75.
        var mark = Picture(Draw.Flat(Palette.Chalk0, 4)).On(gauge.Track).Pin(Corner.Middle, 0, 0, 16, 48);
        Picture(Draw.Flat(Palette.Ink900, 4)).On(mark).Pin(Corner.Middle, 0, 0, 8, 40);
        mark.Actor.ActiveSelf = false;
        return gauge.Actor.Add(new CheckinCountGaugeUI { Gauge = gauge, KeepMark = mark });
    }

    /// <summary>"12 > 13" on a dark plate.</summary>
    public static LevelStepUI LevelStep(int level)
    {
        var actor = Actor.WithRect("LevelStep", rect => rect.SizeDelta = new(160, 64));
        actor.Add(new Image { Picture = Draw.Chip(shadow: false), TakesTouches = false });
        var style = TextStyles.Chip with { Size = 38 };
        var now = Text(style, "", Palette.TextOnDark).On(actor).Fill(10, 0, 88);
        var next = Text(style, "", Palette.TextOnDarkAccent).On(actor).Fill(88, 0, 10);
        Icon(Icons.Next, 32, Palette.Turf400).On(actor).Pin(Corner.Middle);
        var step = actor.Add(new LevelStepUI { Now = now, Next = next });
        // Set only now, since the setter writes into both labels, which were made empty.
        step.Level = level;
        return step;
    }
}
