using System.Numerics;

namespace Vesk.Content.Scenery;

/// <content>From grade 5 on: one profile, swept round from the outer foot up, over the top and down inside.</content>
sealed partial class StadiumBuilder
{
    void AddBowl()
    {
        var top = size.Height;
        // How far the seats reach in from the wall.
        var deep = size.HalfWidth - 9.4f;
        if (!isFar)
        {
            Paint(white);
            Sweep(3, 0.15f, 2.2f, 0.15f);
            Paint(grass);
            Sweep(2.2f, 0.15f, 0, 0.15f);
            Paint(white);
            Sweep(0, 0, 0, top * 0.5f, StadiumSkin.Wall, 6);
        }
        else
        {
            Paint(grey);
            Sweep(0, 0, 0, top * 0.5f);
        }
        Paint(power, isBand: true);
        Sweep(0, top * 0.5f, 0, top * 0.78f);
        Paint(white);
        if (size.Roof > 0) AddRoof(top);
        else
        {
            Sweep(0, top * 0.78f, 0, top);
            Sweep(0, top, -1, top);
        }
        AddSeats(top, deep);
    }

    void AddRoof(float top)
    {
        Sweep(0, top * 0.78f, 0, top + 1.5f);
        Sweep(0, top + 1.5f, -size.Roof, top + 2, isFar ? null : StadiumSkin.Roof, 6);
        // Its inner edge glows where the grade is high.
        Paint(size.Crown ? gold : white, shine: size.Grade >= 8 ? 1 : 0);
        if (!isFar) Sweep(-size.Roof, top + 2, -size.Roof - 0.5f, top + 0.9f);
    }

    void AddSeats(float top, float deep)
    {
        // A white step between two tiers.
        var tiers = isFar ? 1 : Math.Max(1, size.Tiers);
        for (var tier = tiers; tier > 0; tier--)
        {
            float upper = (float)tier / tiers, lower = (tier - 1f) / tiers;
            Paint(power, shine: 0.25f);
            Sweep(-deep * (1 - upper), Height(upper), -deep * (1 - lower - 0.04f), Height(lower + 0.04f), isFar ? null : StadiumSkin.Crowd, 2, tiers + 1);
            Paint(white);
            if (tier > 1) Sweep(-deep * (1 - lower - 0.04f), Height(lower + 0.04f), -deep * (1 - lower), Height(lower));
        }

        float Height(float share) => 0.6f + (top - 0.8f) * share;
    }

    /// <summary>Adds a band around the outline between two points of the profile, each given by its distance outwards and its height.</summary>
    /// <param name="skin">The part of the texture on it.</param>
    /// <param name="repeats">How often that part repeats around the outline.</param>
    /// <param name="parts">How many bands, one above the other, share that part.</param>
    void Sweep(float out0, float y0, float out1, float y1, (float Top, float Bottom)? skin = null, int repeats = 0, float parts = 1)
    {
        var count = StadiumSize.Steps / Stride;
        var slope = Vector2.Normalize(new(y1 - y0, out0 - out1));
        var extra = builder.Extra;
        var first = builder.CornerCount;
        for (var i = 0; i <= count; i++)
        {
            var step = i * Stride % StadiumSize.Steps;
            var outwards = Vector3.Normalize(size.At(step, 1, 0) - size.At(step, 0, 0));
            var normal = outwards * slope.X + Vector3.UnitY * slope.Y;
            var around = (float)i / count;
            builder.Extra = extra with { Z = around };
            var (lower, upper) = skin is { } drawn
                ? (new Vector2(around * repeats, drawn.Top + (drawn.Bottom - drawn.Top) / parts), new Vector2(around * repeats, drawn.Top))
                : (StadiumSkin.Plain, StadiumSkin.Plain);
            // On the way down, the upper row comes first.
            if (y1 < y0) (lower, upper) = (upper, lower);
            builder.Corner(size.At(step, out0, y0), normal, lower);
            builder.Corner(size.At(step, out1, y1), normal, upper);
            if (i == 0) continue;
            var last = first + i * 2;
            builder.Triangle(last - 2, last - 1, last + 1);
            builder.Triangle(last - 2, last + 1, last);
        }
        builder.Extra = extra;
    }
}
