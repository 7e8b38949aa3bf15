/*
 * Turns the stadiums around a middle into pixels of a small heat picture, which it stretches over
 * the ground with a dot on each stadium.
 */
using System.Numerics;
using Vesk.Town;

namespace Vesk.Map;

/// <summary>How densely stadiums are spread over a town, from its centre out to the fields.</summary>
public sealed class HeatmapScene : ShowcasePage
{
    /// <summary>Half the width of the ground, in metres.</summary>
    const float Range = 3000;

    static readonly Place middle = new(35.6812, 139.7671);

    static readonly Color[] heat = [Palette.Turf400.WithAlpha(0), Palette.Turf400, Palette.Gold400, Palette.Flare500, Palette.Flare300];

    public override string Name => "Heatmap";

    protected override void Build(Actor page)
    {
        var generator = new HeatmapGenerator(heat) { Width = 360, Height = 600 };
        var plane = new MapPlane(new(middle.Latitude, middle.Longitude));
        // 180 pixels for 3000 metres are 0.06 a metre, so 1000 metres along X land at 60 + 180 =
        // 240. The 300 pixels of half the height reach 5000 metres; the corners are thus about
        // 5831 away, within the 6000 asked for below.
        var scale = generator.Width / 2 / Range;
        var points = new TownPlan().PlazasNear(middle, Range * 2)
            .Select(plaza => plane.ToWorld(new(plaza.Place.Latitude, plaza.Place.Longitude)) * scale)
            .Select(point => new Vector2(point.X + generator.Width / 2, point.Z + generator.Height / 2)).ToArray();
        Ui.Section($"{points.Length} stadiums within {Range * 2 / 1000} km").On(page).At(30, 30);
        var ground = Ui.Picture(Draw.Flat(Palette.Ink900, 30)).On(page).At(0, 110, 1080, 1800);
        Actor.WithRect("Heat").Add(new RawImage { Texture = generator.CreateHeatmap(points, 24, 0.3f) }).On(ground).Fill();
        // Three interface pixels to one of heat. Points count from below and At from above, hence
        // 1800 minus Y; 4 is half a dot.
        var size = 1080f / generator.Width;
        foreach (var point in points) Ui.Picture(Draw.Flat(Palette.Chalk0, 4)).On(ground).At(point.X * size - 4, 1800 - point.Y * size - 4, 8, 8);
    }
}
