using Kiln;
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
        return boosters.TryGetValue(name, out var rank) ? SkiaPictures.Draw(new(96, 96), (canvas, area) => ItemLooks.PaintBooster(canvas, area, rank)) : null;
    }
}
