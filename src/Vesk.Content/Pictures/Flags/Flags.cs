/*
 * Maps country codes to painters and turns them into pictures. Icon gives a small framed flag and
 * Cloth one that fills its whole area; both give null for a code without a painter, and Unknown
 * supplies a neutral flag to show instead. All of them end in the private Paint, which fits the
 * 300 by 200 units of a painter to the area and cuts off what goes beyond. Painters keep no state,
 * so the same one serves every size.
 */
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>Flags by the codes of the country table. Emblems are simplified to what can be seen on a flag as wide as a finger.</summary>
static partial class Flags
{
    /// <summary>
    /// Later strokes cover earlier ones: for TW a white disc of 19 on a blue one of 22 leaves a
    /// blue ring 3 wide. Level and Upright make equal stripes, so a double stripe names its colour
    /// twice, as CR does, and CO, whose first stripe is half the height, uses boxes. A code entered
    /// twice raises no error; the later entry replaces the earlier one.
    /// </summary>
    static readonly Dictionary<string, Action<Flag>> flags = new()
    {
        ["JP"] = flag => flag.Field("FFFFFF").Disc(150, 100, 60, "BC002D"),
        ["KR"] = SouthKorea,
        ["TW"] = flag => flag.Field("E4002B").Box(0, 0, 150, 100, "000095").Star(75, 50, 38, "FFFFFF", 12, 0.62f).Disc(75, 50, 22, "000095").Disc(75, 50, 19, "FFFFFF"),
        ["AU"] = Australia,
        ["IN"] = India,
        ["G0"] = flag => flag.Field("FFFFFF").Cross(150, 100, 40, "CE1124"),
        ["G1"] = flag => flag.Field("005EB8").Line("M-20 -13.3L320 213.3M320 -13.3L-20 213.3", 40, "FFFFFF"),
        ["FR"] = flag => flag.Upright("0A2A7A", "FFFFFF", "E1000F"),
        ["DE"] = flag => flag.Level("1A1A1A", "DD0000", "FFCC00"),
        ["IT"] = flag => flag.Upright("008C45", "F6F9F6", "CD212A"),
        ["ES"] = Spain,
        ["PT"] = Portugal,
        ["NL"] = flag => flag.Level("AE1C28", "FFFFFF", "21468B"),
        ["SE"] = flag => flag.Field("006AA7").Cross(113, 100, 38, "FECC02"),
        ["PL"] = flag => flag.Level("FFFFFF", "DC143C"),
        ["BR"] = Brazil,
        ["AR"] = flag => flag.Level("74ACDF", "FFFFFF", "74ACDF").Star(150, 100, 28, "F6B40E", 16, 0.55f).Disc(150, 100, 14, "F6B40E").Hoop(150, 100, 15, 2, "85600A"),
        ["UY"] = flag => flag.Level("FFFFFF", "0038A8", "FFFFFF", "0038A8", "FFFFFF", "0038A8", "FFFFFF", "0038A8", "FFFFFF")
            .Box(0, 0, 111, 111, "FFFFFF").Star(55, 55, 46, "FCD116", 16, 0.5f).Disc(55, 55, 23, "FCD116").Hoop(55, 55, 24, 2, "7B3F00"),
        ["CO"] = flag => flag.Box(0, 0, 300, 100, "FCD116").Box(0, 100, 300, 50, "003893").Box(0, 150, 300, 50, "CE1126"),
        ["US"] = UnitedStates,
        ["MX"] = Mexico,
        ["CA"] = Canada,
        ["JM"] = flag => flag.Field("007749").Shape("M0 0L150 100L0 200ZM300 0L150 100L300 200Z", "1A1A1A").Line("M-20 -13.3L320 213.3M320 -13.3L-20 213.3", 34, "FFB81C"),
        ["NG"] = flag => flag.Upright("008753", "FFFFFF", "008753"),
        ["SN"] = flag => flag.Upright("00853F", "FDEF42", "E31B23").Star(150, 100, 34, "00853F"),
        ["MA"] = Morocco,
        ["GH"] = flag => flag.Level("CE1126", "FCD116", "006B3F").Star(150, 100, 34, "1A1A1A"),
        ["KE"] = Kenya,
        ["VN"] = flag => flag.Field("DA251D").Star(150, 100, 62, "FFFF00"),
        ["ID"] = flag => flag.Level("CE1126", "FFFFFF"),
        ["IE"] = flag => flag.Upright("169B62", "FFFFFF", "FF883E"),
        ["BE"] = flag => flag.Upright("1A1A1A", "FDDA24", "EF3340"),
        ["NO"] = flag => flag.Field("BA0C2F").Cross(113, 100, 50, "FFFFFF").Cross(113, 100, 26, "00205B"),
        ["CL"] = flag => flag.Level("FFFFFF", "D52B1E").Box(0, 0, 100, 100, "0039A6").Star(50, 50, 32, "FFFFFF"),
        ["PE"] = flag => flag.Upright("D91023", "FFFFFF", "D91023"),
        ["CR"] = flag => flag.Level("002B7F", "FFFFFF", "CE1126", "CE1126", "FFFFFF", "002B7F"),
        ["CI"] = flag => flag.Upright("F77F00", "FFFFFF", "009E60"),
        ["CM"] = flag => flag.Upright("007A5E", "CE1126", "FCD116").Star(150, 100, 32, "FCD116"),
        ["S_"] = StreetClubs,
        ["T_"] = TravellingClubs
    };

    /// <summary>
    /// For each of these codes, Icon and Cloth give a picture and not null.
    /// </summary>
    public static IEnumerable<string> Codes => flags.Keys;

    /// <summary>As a small picture of its own, three wide to two high, with a thin edge so that white shows on white.</summary>
    public static Picture? Icon(string code) => flags.TryGetValue(code, out var paint) ? Framed(paint) : null;

    /// <summary>The flag shown for an unknown country.</summary>
    public static Picture Unknown() => Framed(flag =>
    {
        flag.Field("CFDBD4").Box(0, 0, 300, 200, "CFDBD4");
        // The globe's square of 130 is centred on the flag, at 150, 100.
        Draw.PaintIcon(flag.Canvas, SKRect.Create(85, 35, 130, 130), "globe", Palette.Chalk0, Palette.Chalk0);
    });

    /// <summary>Fills the whole area, as cloth does.</summary>
    public static Picture? Cloth(string code) => flags.TryGetValue(code, out var paint)
        ? SkiaPictures.Draw(new(Flag.Width, Flag.Height), (canvas, area) => Paint(canvas, area, paint))
        : null;

    static Picture Framed(Action<Flag> paint) => SkiaPictures.Draw(new(96, 64), (canvas, area) =>
    {
        canvas.Save();
        // From here on everything is in flag units: at 96 by 64 the scale is 0.32, so the corner
        // of 14 comes out at about 4.5 and the edge of 5 at 1.6.
        canvas.Fit(area, Flag.Width, Flag.Height);
        var whole = SKRect.Create(Flag.Width, Flag.Height);
        using var edge = new SKRoundRect(whole, 14);
        canvas.Save();
        canvas.ClipRoundRect(edge, antialias: true);
        Paint(canvas, whole, paint);
        // Ends only the rounded clip. The fit of the outer Save stays, because the ring is
        // measured in flag units too and follows the same corners.
        canvas.Restore();
        canvas.Ring(whole, 14, 5, Palette.TextOnLight.WithAlpha(0.14f));
        canvas.Restore();
    });

    static void Paint(SKCanvas canvas, SKRect area, Action<Flag> paint)
    {
        canvas.Save();
        canvas.Translate(area.Left, area.Top);
        // Width and height are scaled apart, so the flag always fills the area and is stretched if
        // that isn't three to two.
        canvas.Scale(area.Width / Flag.Width, area.Height / Flag.Height);
        // Painters rely on this clip: the last stripe of Upright ends at 301, and some diagonals
        // start at -20.
        canvas.ClipRect(SKRect.Create(Flag.Width, Flag.Height), antialias: true);
        paint(new(canvas));
        canvas.Restore();
    }
}
