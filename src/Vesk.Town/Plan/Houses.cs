/*
 * Fills a cell's sheet with buildings, one plot per call. The public methods get two opposite
 * frontages from the block's lots, do nothing if there are none, and plan in metres along and away
 * from the street. Place turns those shapes into map points, and Add drops a house that stands too
 * near water or rail. All of them share one dice and one sheet, so the plots must come in the same
 * order each time to give the same houses and ids.
 */
using System.Numerics;

namespace Vesk.Town.Plan;

/// <summary>Puts houses on blocks: a row of lots along each of the two longer streets, and a house on nearly every lot.</summary>
sealed class Houses(Site site, Sheet sheet)
{
    /// <summary>
    /// Metres to keep clear between the circle around a house and the railway or the water.
    /// </summary>
    const float FromRail = 8, FromBank = 19;

    /// <summary>
    /// The shares add up to 1, because Use spends a single roll on them in this order.
    /// </summary>
    static readonly (BuildingUse Use, double Share)[] uses =
    [
        (BuildingUse.Shopping, 0.3), (BuildingUse.Restaurant, 0.15), (BuildingUse.Cafe, 0.12), (BuildingUse.Bar, 0.09), (BuildingUse.Lodging, 0.09),
        (BuildingUse.Bank, 0.07), (BuildingUse.TouristDestination, 0.05), (BuildingUse.School, 0.04), (BuildingUse.EventVenue, 0.03), (BuildingUse.Unspecified, 0.06),
    ];

    /// <summary>How houses are built at a given density. Pairs are minimum and maximum, in metres.</summary>
    sealed record Style((float Least, float Most) Lot, (float Least, float Most) Depth, float Gap, float Garden, bool IsCentre = false);

    static readonly Style centre = new((23, 34), (18, 30), Gap: 1.5f, Garden: 1.5f, IsCentre: true);
    static readonly Style town = new((15, 21), (10, 14.5f), Gap: 1.5f, Garden: 2);
    static readonly Style suburb = new((15, 19), (9, 12), Gap: 5, Garden: 3);

    /// <summary>
    /// Not readonly: rolling changes the struct, and a readonly field would roll a copy and repeat
    /// the same number. An extra roll anywhere alters what follows it in the cell.
    /// </summary>
    Dice dice = new(site.Id.Number, purpose: 3);

    public void FillRows(Plot plot)
    {
        if (Streets(plot) is not var (street, opposite)) return;
        var style = plot.Density > Plot.Centre ? centre : plot.Density > 0.36 ? town : suburb;
        var depth = Math.Min(street.Depth, opposite.Depth);
        // Two rows need the least house and garden twice, plus 4 m between their backs. A suburb
        // block 30 m deep passes the limit of 28, and each row gets 15 - 2 - 3 = 10 m for its
        // houses.
        var hasTwoRows = depth > 2 * (style.Depth.Least + style.Garden) + 4;
        var room = Math.Min(style.Depth.Most, (hasTwoRows ? depth / 2 - 2 : depth) - style.Garden);
        if (room < 7) return;
        FillRow(plot, street, style, room);
        if (hasTwoRows) FillRow(plot, opposite, style, room);
    }

    void FillRow(Plot plot, Frontage street, Style style, float room)
    {
        // Measured at the back of the deepest possible house, so that slanting neighbour sides
        // don't cut into the end lots.
        var (from, to) = street.Reach(style.Garden + room);
        var lot = dice.Between(style.Lot.Least, style.Lot.Most);
        // Lots are stretched or squeezed to fill the street: 100 m at 18 m a lot gives 6 lots of
        // 16.7 m. A stretch under half a lot gives 0, and the loop doesn't run.
        var number = (int)Math.Round((to - from) / lot);
        lot = (to - from) / number;
        for (var i = 0; i < number; i++)
        {
            var start = from + i * lot + style.Gap / 2;
            var width = lot - style.Gap;
            // The house takes the next lot too, gap included, and the loop skips that lot. The
            // last lot has no neighbour to take.
            if (style.IsCentre && i + 1 < number && dice.Chance(0.15))
            {
                width += lot;
                i++;
            }
            if (dice.Chance(0.06)) continue;

            var depth = Math.Min(room, dice.Between(style.Depth.Least, style.Depth.Most));
            if (!style.IsCentre) width *= dice.Between(0.8, 1);
            var shape = style.IsCentre ? Footprint.Any(width, depth, ref dice) : Footprint.Box(width, depth);
            Add(plot, street, new(start, style.Garden), shape, Floors(plot.Density), Use());
        }
    }

    /// <summary>A school with its yard on one half, a pitch on the other.</summary>
    public void BuildSchool(Plot plot)
    {
        if (Streets(plot) is not var (street, _)) return;
        var depth = street.Depth - 10;
        var (from, to) = street.Reach(depth + 5);
        // Of 80 m, the school takes 4 to 38 and the pitch 43 to 76. Both stay 5 m from the street
        // and from the back.
        float half = (to - from) / 2, house = half - 6;
        Add(plot, street, new(from + 4, 5), Footprint.U(house, depth, house * 0.27f, depth * 0.4f), floors: 2 + (int)(2 * dice.Roll()), BuildingUse.School);
        sheet.Grounds.Add(new(GroundKind.Pitch, [Place(street, new(from + half + 3, 5), Footprint.Box(half - 7, depth))]));
    }

    /// <summary>A kiosk in the middle of a square.</summary>
    public void BuildKiosk(Plot plot)
    {
        if (Streets(plot) is not var (street, _)) return;
        var size = dice.Between(11, 17);
        Add(plot, street, new((street.Length - size) / 2, (street.Depth - size) / 2), Footprint.CutCorners(size, size), floors: 1, BuildingUse.TouristDestination);
    }

    void Add(Plot plot, Frontage street, Vector2 corner, Vector2[] shape, int floors, BuildingUse use)
    {
        // The id counts the houses already on the sheet, so a house dropped as wet uses up no
        // number.
        var house = new Building(Dice.Scramble(site.Id.Number) + (ulong)sheet.Buildings.Count, use, 1.2f + 3.1f * floors, Place(street, corner, shape));
        if (IsDry(plot, house)) sheet.Buildings.Add(house);
    }

    bool IsDry(Plot plot, Building house)
    {
        // The plot's distances settle most cases without asking the site about the house itself.
        if (plot is { WaterDistance: > 80, RailDistance: > 80 }) return true;
        var middle = house.Centre;
        // Half the diagonal for a rectangle: a house of 16 by 12 m reaches 10 m, so it needs over
        // 29 m to the water and 18 m to the rail.
        var reach = Vector2.Distance(middle, house.Footprint[0]);
        var spot = site.SpotAt(middle);
        return spot.WaterDistance > FromBank + reach && Math.Abs(spot.RailDistance) > FromRail + reach;
    }

    static Vector2[] Place(Frontage street, Vector2 corner, Vector2[] shape) => Array.ConvertAll(shape, point => street.At(corner + point));

    /// <summary>The two longer sides of the block.</summary>
    static (Frontage, Frontage)? Streets(Plot plot)
    {
        if (plot.Block.Lots() is not { } lots) return null;
        Frontage south = new(lots, 0), east = new(lots, 1), north = new(lots, 2), west = new(lots, 3);
        return south.Length + north.Length > east.Length + west.Length ? (south, north) : (east, west);
    }

    int Floors(double density)
    {
        var luck = dice.Roll();
        // The fourth power keeps tall houses rare. By the first formula, density 0.8 gives 6
        // floors at luck 0.5 and 12 at luck 0.9, as the cast cuts off fractions. The density
        // limits match those that choose the style in FillRows.
        return (int)(density > Plot.Centre ? 4 + 3 * luck + 15 * density * density * Math.Pow(luck, 4)
            : density > 0.36 ? 2 + 5.4 * density * luck
            : 1 + 1.7 * luck);
    }

    BuildingUse Use()
    {
        var chance = dice.Roll();
        foreach (var (use, share) in uses)
        {
            // A roll of 0.5 leaves 0.2 after shopping and 0.05 after restaurants, which is below
            // 0.12: a café.
            if (chance < share) return use;
            chance -= share;
        }
        return BuildingUse.Unspecified;
    }
}
