/*
 * Holds the painters of the flags that take more than a line or two, each working in the 300 by
 * 200 units of Flag. The table of flags refers to them by method, and Australia also uses
 * UnionJack for its corner. Order matters throughout: grounds come first, then emblems, then their
 * details. Painters that turn or clip the canvas restore it before they go on to parts that need
 * it straight and whole.
 */
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

static partial class Flags
{
    /// <summary>
    /// The white diagonals lie under the red ones, and the upright cross covers the place where
    /// they meet. Its red is 40 wide on 66 of white, which leaves a rim of 13 on each side.
    /// </summary>
    static void UnionJack(Flag flag) => flag.Field("012169")
        .Line("M0 0L300 200M300 0L0 200", 40, "FFFFFF")
        .Line("M0 0L150 100M300 200L150 100M300 0L150 100M0 200L150 100", 13, "C8102E")
        .Cross(150, 100, 66, "FFFFFF").Cross(150, 100, 40, "C8102E");

    /// <summary>
    /// Inside shrinks the whole Union Jack to half its size in the upper left quarter, so its 66
    /// wide cross becomes 33 wide there.
    /// </summary>
    static void Australia(Flag flag) => flag.Field("012169").Inside(0, 0, 150, 100, UnionJack)
        .Star(75, 150, 27, "FFFFFF", 7, 0.45f)
        .Star(225, 34, 13, "FFFFFF", 7, 0.45f).Star(190, 88, 13, "FFFFFF", 7, 0.45f).Star(259, 76, 13, "FFFFFF", 7, 0.45f)
        .Star(225, 166, 13, "FFFFFF", 7, 0.45f).Star(241, 109, 7, "FFFFFF");

    static void India(Flag flag)
    {
        flag.Level("FF9933", "FFFFFF", "138808").Hoop(150, 100, 27, 4, "0A2A7A").Disc(150, 100, 5, "0A2A7A");
        // 24 spokes, 15 degrees apart, make the full 360.
        for (var i = 0; i < 24; i++)
        {
            var end = Strokes.On(new(150, 100), 25, i * 15);
            // The path needs a point as decimal sign whatever the user's culture: with a comma,
            // one coordinate would be read as two numbers.
            flag.Line(FormattableString.Invariant($"M150 100L{end.X} {end.Y}"), 1.6f, "0A2A7A");
        }
    }

    static void SouthKorea(Flag flag)
    {
        // The angle of the flag's diagonal in degrees: the arctangent of 200 / 300.
        const float turn = 33.69f;
        flag.Field("FFFFFF");
        var canvas = flag.Canvas;
        canvas.Save();
        // Turning about the centre lets the disc be drawn as if its halves met on a level line.
        canvas.RotateDegrees(turn, 150, 100);
        // Two halves, and in each a small disc of the other colour.
        flag.Disc(150, 100, 50, "CD2E3A").Shape("M100 100A50 50 0 0 0 200 100Z", "0047A0").Disc(125, 100, 25, "CD2E3A").Disc(175, 100, 25, "0047A0");
        canvas.Restore();
        // Angles run clockwise from the right, so the four calls paint the upper left, upper
        // right, lower left and lower right. The first bar of each is the one nearest to the
        // centre.
        Trigram(180 + turn, true, true, true);
        Trigram(-turn, false, true, false);
        Trigram(180 - turn, true, false, true);
        Trigram(turn, false, false, false);

        // Three bars across the diagonal, whole or broken.
        void Trigram(float degrees, params ReadOnlySpan<bool> whole)
        {
            canvas.Save();
            canvas.Translate(150, 100);
            canvas.RotateDegrees(degrees);
            for (var i = 0; i < 3; i++)
            {
                // The bars start 75, 87.5 and 100 from the centre, and the last one ends at 108.3.
                flag.Box(75 + i * 12.5f, -25, 8.3f, 50, "1A1A1A");
                // The gap is a white box over the bar, one unit longer at both ends so that no
                // dark edge is left.
                if (!whole[i]) flag.Box(74 + i * 12.5f, -2.1f, 10.3f, 4.2f, "FFFFFF");
            }
            canvas.Restore();
        }
    }

    /// <summary>
    /// The emblem is centred on x = 100, a third of the way across, and its pillars mirror each
    /// other there: 68 to 75 and 125 to 132. The shield's own red shows in the two quarters that
    /// get no box.
    /// </summary>
    static void Spain(Flag flag) => flag.Field("AA151B").Box(0, 50, 300, 100, "F1BF00")
        .Box(68, 82, 7, 40, "D9D9D9").Box(125, 82, 7, 40, "D9D9D9").Box(65, 120, 13, 5, "AA151B").Box(122, 120, 13, 5, "AA151B")
        .Shape("M82 84H118V112Q118 126 100 126Q82 126 82 112Z", "AA151B")
        .Box(100, 84, 18, 18, "F2EDE4").Box(82, 102, 18, 13, "F1BF00").Line("M87 102V115M95 102V115", 3, "AA151B").Disc(100, 104, 5, "0A2A7A")
        .Shape("M84 82Q80 70 90 71Q95 62 100 70Q105 62 110 71Q120 70 116 82Z", "C98A12").Disc(100, 64, 3, "C98A12");

    /// <summary>
    /// The emblem sits on the seam of the two fields at x = 120, so both have to be painted before
    /// it.
    /// </summary>
    static void Portugal(Flag flag) => flag.Field("DA291C").Box(0, 0, 120, 200, "046A38")
        .Disc(120, 100, 41, "FFE900").Hoop(120, 100, 38, 3, "A88F00").Line("M84 88Q120 112 156 88M84 112Q120 88 156 112M120 62V138", 3, "A88F00")
        .Shape("M95 72H145V106Q145 132 120 132Q95 132 95 106Z", "DA291C").Shape("M102 79H138V105Q138 125 120 125Q102 125 102 105Z", "FFFFFF")
        .Box(116, 84, 8, 10, "0A2A7A").Box(116, 98, 8, 10, "0A2A7A").Box(116, 111, 8, 9, "0A2A7A").Box(105, 98, 8, 10, "0A2A7A").Box(127, 98, 8, 10, "0A2A7A");

    static void Brazil(Flag flag)
    {
        flag.Field("009739").Shape("M150 17L275 100L150 183L25 100Z", "FEDD00").Disc(150, 100, 50, "012169");
        var canvas = flag.Canvas;
        canvas.Save();
        using var globe = new SKPathBuilder();
        globe.AddCircle(150, 100, 50, SKPathDirection.Clockwise);
        using var inside = globe.Detach();
        // The band is part of a hoop much larger than the globe, so it is clipped to the disc.
        // Without the clip it would run out over the rest of the flag.
        canvas.ClipPath(inside, antialias: true);
        flag.Hoop(134, 190, 107, 9, "FFFFFF");
        canvas.Restore();
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(126, 112), (140, 122), (158, 118), (171, 128), (150, 138), (133, 134), (184, 116), (164, 72)]) flag.Disc(x, y, 2.6f, "FFFFFF");
    }

    static void UnitedStates(Flag flag)
    {
        // Stripes are about 15.4 high with half a unit of overlap against gaps. Even ones are red,
        // so the first and the last of the 13 are too.
        for (var i = 0; i < 13; i++) flag.Box(0, i * 200f / 13, 300, 200f / 13 + 0.5f, i % 2 == 0 ? "B31942" : "FFFFFF");
        flag.Box(0, 0, 126, 200f * 7 / 13, "0A3161");
        for (var row = 0; row < 9; row++)
            for (var i = 0; i < 6 - row % 2; i++)
                flag.Star(10.5f + row % 2 * 10.5f + i * 21, 10.8f + row * 10.8f, 5, "FFFFFF");
    }

    /// <summary>Instead of the whole emblem: an eagle on a cactus above a half wreath.</summary>
    static void Mexico(Flag flag) => flag.Upright("006341", "FFFFFF", "C8102E")
        .Line("M122 104Q124 132 150 134Q176 132 178 104", 6, "2F7D3B")
        .Shape("M137 126Q136 114 143 113Q145 118 150 118Q155 118 157 113Q164 114 163 126Q150 132 137 126Z", "4FA356")
        .Shape("M150 66Q158 66 161 73Q174 72 176 92Q168 90 164 98Q160 108 152 112Q140 112 134 104Q128 100 126 90Q134 92 139 88Q138 76 146 74Q145 69 150 66Z", "7A4A1E")
        .Shape("M160 72L168 75L160 78Z", "E0A21A").Line("M142 92Q150 98 158 92", 3, "C99A5B");

    /// <summary>
    /// The leaf is one outline mirrored about x = 150, so a corner at 161 has its twin at 139. Move
    /// both together.
    /// </summary>
    static void Canada(Flag flag) => flag.Field("FFFFFF").Box(0, 0, 75, 200, "D80621").Box(225, 0, 75, 200, "D80621")
        .Shape("M150 30L161 52L174 45L168 80L185 64L189 74L209 70L202 92L211 97L180 122L184 134L153 130L154 164H146L147 130L116 134L120 122L89 97L98 92L91 70L111 74L115 64L132 80L126 45L139 52Z", "D80621");

    static void Morocco(Flag flag)
    {
        flag.Field("C1272D");
        // A step of 144 degrees goes to every second of five points on the circle, so the outline
        // crosses itself into a star; 72 would give a plain pentagon.
        using var shape = Strokes.Polygon(5, i => Strokes.On(new(150, 104), 40, i * 144));
        flag.Canvas.Line(shape, 7, Color.Hex("006233"));
    }

    /// <summary>
    /// The white bars lie over the seams of the three stripes, at 66.7 and 133.3. The spears come
    /// before the shield, which hides their crossing.
    /// </summary>
    static void Kenya(Flag flag) => flag.Level("1A1A1A", "BB1E10", "006600").Box(0, 60, 300, 9, "FFFFFF").Box(0, 131, 300, 9, "FFFFFF")
        .Line("M122 42L178 158M178 42L122 158", 5, "FFFFFF")
        .Shape("M150 38Q178 66 178 100Q178 134 150 162Q122 134 122 100Q122 66 150 38Z", "BB1E10")
        .Shape("M131 62Q142 100 131 138Q122 118 122 100Q122 82 131 62ZM169 62Q158 100 169 138Q178 118 178 100Q178 82 169 62Z", "1A1A1A")
        .Shape("M150 76Q158 88 158 100Q158 112 150 124Q142 112 142 100Q142 88 150 76Z", "FFFFFF");

    /// <summary>Chalk on tarmac: the goal that somebody drew on a wall.</summary>
    static void StreetClubs(Flag flag) => flag.Field("33454F").Shape("M0 0H110L72 200H0Z", "12C776")
        .Line("M136 150V62H252V150", 10, "FFFFFF").Line("M118 152H270", 6, "FFFFFF").Disc(194, 128, 18, "FFFFFF").Disc(194, 128, 7, "33454F");

    /// <summary>A road that leads over the hills.</summary>
    static void TravellingClubs(Flag flag) => flag.Field("FFE3B3").Disc(212, 72, 34, "F2762E").Shape("M0 118Q80 70 160 116Q230 84 300 120V200H0Z", "1F7A6C")
        .Shape("M0 152Q110 104 300 160V200H0Z", "0C3A32").Shape("M70 200L148 141L156 141L150 200Z", "FFFFFF");
}
