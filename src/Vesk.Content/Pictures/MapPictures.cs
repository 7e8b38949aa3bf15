using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content;

/// <summary>The flat signs that stand over stadiums on the map.</summary>
static class MapPictures
{
    static readonly Dictionary<string, ITEM_RANK_COLOR> boosters = Enum.GetValues<ITEM_RANK_COLOR>().Distinct().Where(rank => rank != ITEM_RANK_COLOR.None)
        .ToDictionary(rank => "mapcheckinbooster_" + rank.ToString().ToLowerInvariant());

    public static Picture? Icon(string name)
    {
        if (name == "Icon_HomeStadium") return Draw.Disc("home", Palette.Turf400, Palette.TextOnTurf);
        return boosters.TryGetValue(name, out var rank) ? SkiaPictures.Draw(new(96, 96), (canvas, area) => PaintBooster(canvas, area, rank)) : null;
    }

    static void PaintBooster(SKCanvas canvas, SKRect area, ITEM_RANK_COLOR rank)
    {
        var (middle, radius) = (area.Middle(), area.Width * 0.48f);
        canvas.FillCircle(middle, radius, Palette.Chalk0);
        canvas.FillCircle(middle, radius * 0.94f, BoosterRank.Metal(rank));
        Draw.PaintIcon(canvas, area.Inset(area.Width * 0.22f), "boost", Palette.Chalk0, Palette.Chalk0);
    }
}
