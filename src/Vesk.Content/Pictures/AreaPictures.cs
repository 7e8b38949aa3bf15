/*
 * Paints a round icon for an area: a globe of dots with that area facing front, or a star for any
 * area that names doesn't list. Paint walks through Dots, which yields the grid points that IsLand
 * finds on land, places each with Project and colours it by AreaOf. A further area needs an entry
 * in names, a middle in Project and a case in AreaOf, whose cases are tried from top to bottom.
 */
using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content;

/// <summary>A globe of dots, turned to an association's part of the world.</summary>
static class AreaPictures
{
    const float Step = 4.6f;
    /// <summary>
    /// 360 / 78 is about 4.6, so dots along the equator are as far apart as the rows; change this
    /// together with Step.
    /// </summary>
    const int AcrossTheEquator = 78;

    /// <summary>
    /// One bit for each square of 4 degrees, 45 rows of 90, so at least 507 bytes are needed.
    /// </summary>
    static readonly byte[] land = Convert.FromBase64String(Tokens.Text("landMask"));

    static readonly Dictionary<string, ASSOCIATION_AREA> names = new()
    {
        ["Asia"] = ASSOCIATION_AREA.AFC_OFC,
        ["Europe"] = ASSOCIATION_AREA.UEFA,
        ["SouthAmerica"] = ASSOCIATION_AREA.CONMEBOL,
        ["NorthAmerica"] = ASSOCIATION_AREA.CONCACAF,
        ["Africa"] = ASSOCIATION_AREA.CAF
    };

    /// <param name="name">"Area_SouthAmerica"</param>
    public static Picture? Icon(string name) =>
        name.StartsWith("Area_", StringComparison.Ordinal) && names.TryGetValue(name[5..], out var area) ? Draw.Globe(area) : null;

    public static void Paint(SKCanvas canvas, SKRect area, ASSOCIATION_AREA wanted, bool chosen)
    {
        var (middle, radius) = (area.Middle(), area.Width / 2);
        // The dictionary also decides which areas have a globe of their own.
        if (!names.ContainsValue(wanted))
        {
            canvas.FillCircle(middle, radius, Fill.Glow(0.35f, 0.3f, 0.8f, [Color.Hex("FFF0BD"), Color.Hex("F3BC45")]));
            Draw.PaintIcon(canvas, area.Inset(area.Width * 0.2f), "star", Palette.TextOnYellow, Color.Hex("A86A00"));
            return;
        }
        canvas.FillCircle(middle, radius, chosen
            ? Fill.Glow(0.35f, 0.3f, 0.85f, [Color.Hex("1D6B59"), Palette.Ink900])
            : Fill.Glow(0.35f, 0.3f, 0.85f, [Color.Hex("F1FBF5"), Color.Hex("CBE8D8")]));
        var (inside, outside) = chosen ? (Color.Hex("B4FFD8"), Color.Hex("3F8474")) : (Palette.Turf700, Color.Hex("9CC7B1"));
        // Dots of one colour are gathered in one path, so each colour takes a single fill.
        using var near = new SKPathBuilder();
        using var far = new SKPathBuilder();
        foreach (var (latitude, longitude) in Dots)
        {
            // Points on the far side give null, which doesn't match the pattern.
            if (Project(latitude, longitude, wanted) is not var (x, y, depth)) continue;
            // Dots get narrower towards the edge, as on a ball.
            var size = radius * 0.037f;
            // The width factor is 1 at the middle, where depth is 1, and about 0.48 at the least
            // depth that shows. The canvas counts y downwards, so north is subtracted, and 0.96
            // leaves room for the dots at the rim.
            var dot = SKRect.Create(middle.X + x * radius * 0.96f - size * (0.45f + 0.55f * depth), middle.Y - y * radius * 0.96f - size, 2 * size * (0.45f + 0.55f * depth), 2 * size);
            (AreaOf(latitude, longitude) == wanted ? near : far).AddOval(dot, SKPathDirection.Clockwise);
        }
        using var nearDots = near.Detach();
        using var farDots = far.Detach();
        canvas.Fill(farDots, outside);
        canvas.Fill(nearDots, inside);
    }

    /// <summary>All points on land, in degrees.</summary>
    static IEnumerable<(float Latitude, float Longitude)> Dots
    {
        get
        {
            for (var latitude = -57.3f; latitude < 82; latitude += Step)
            {
                // Circles of latitude shrink towards the poles, so they get fewer dots to keep the
                // spacing even: the first row, at -57.3, has 42 places instead of 78.
                var count = (int)(AcrossTheEquator * MathF.Cos(latitude * MathF.PI / 180));
                for (var i = 0; i < count; i++)
                {
                    var longitude = -180 + 360f * i / count;
                    if (IsLand(latitude, longitude)) yield return (latitude, longitude);
                }
            }
        }
    }

    static bool IsLand(float latitude, float longitude)
    {
        // Rows run from north to south and columns from west to east; the clamps keep the
        // outermost edges in the last row and column. Latitude 50, longitude 10 is row 10, column
        // 47, so bit 947.
        var bit = Math.Clamp((int)((90 - latitude) / 4), 0, 44) * 90 + Math.Clamp((int)((longitude + 180) / 4), 0, 89);
        // The highest bit of a byte comes first: bit 947 is in byte 118, shifted down by 4.
        return (land[bit / 8] >> (7 - bit % 8) & 1) == 1;
    }

    /// <summary>Where a point shows on a globe whose front is the middle of an area; null behind it.</summary>
    static (float X, float Y, float Depth)? Project(float latitude, float longitude, ASSOCIATION_AREA front)
    {
        // The default is the middle for CAF, the one listed area without a case here.
        var (middleLatitude, middleLongitude) = front switch
        {
            ASSOCIATION_AREA.AFC_OFC => (12f, 112f),
            ASSOCIATION_AREA.UEFA => (42f, 16f),
            ASSOCIATION_AREA.CONMEBOL => (-14f, -62f),
            ASSOCIATION_AREA.CONCACAF => (34f, -96f),
            _ => (4f, 18f)
        };
        var (sinA, cosA) = MathF.SinCos(latitude * MathF.PI / 180);
        var (sinB, cosB) = MathF.SinCos(middleLatitude * MathF.PI / 180);
        var (sinL, cosL) = MathF.SinCos((longitude - middleLongitude) * MathF.PI / 180);
        // The cosine of the angle between the point and the area's middle: 1 at the middle, 0 at
        // the rim, negative behind.
        var depth = sinB * sinA + cosB * cosA * cosL;
        // The cut-off just above 0 also drops points right at the rim. X points east and Y north,
        // as shares of the globe's radius.
        return depth < 0.06f ? null : (cosA * sinL, cosB * sinA - sinB * cosA * cosL, depth);
    }

    /// <summary>Rough, since it is only used for points on land.</summary>
    static ASSOCIATION_AREA AreaOf(float latitude, float longitude) => (latitude, longitude) switch
    {
        (_, < -30) => latitude > 12.5f || (latitude > 8 && longitude < -77) ? ASSOCIATION_AREA.CONCACAF : ASSOCIATION_AREA.CONMEBOL,
        ( > 36, < 45) => ASSOCIATION_AREA.UEFA,
        ( > 50, < 60) => ASSOCIATION_AREA.UEFA,
        (_, < 34) => ASSOCIATION_AREA.CAF,
        ( < 13, < 52) => ASSOCIATION_AREA.CAF,
        _ => ASSOCIATION_AREA.AFC_OFC
    };
}
