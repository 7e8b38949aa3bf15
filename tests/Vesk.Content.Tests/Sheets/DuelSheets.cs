/*
 * Shows the parts of a throw one by one and three moments of it as whole screens. Moment sets up a
 * canvas of 1080 by 1920 units, paints the stadium and hands a Table to Holds, Aims or InTheGreen,
 * which put their parts on it from back to front. Aims and InTheGreen share Circle and differ in
 * the numbers they pass. Table takes the middle of each picture where Skia takes the upper left
 * corner.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content.Tests;

/// <summary>What a throw is made of, and two moments of it put together in the places that they have on the screen.</summary>
static class DuelSheets
{
    /// <summary>
    /// Draw gives a radius, while Put and SKRect.Create want the full width.
    /// </summary>
    const float Card = Draw.CardRadius * 2;

    /// <summary>
    /// One scene serves all moments, painted at time 0 each time.
    /// </summary>
    static readonly StadiumScene stadium = new(TimeOfDay.Day);

    [Sheet]
    public static void Throwing()
    {
        // Three moments of 700 with two gaps and the left margin end at 2200, within the 2256 that
        // the right margin leaves.
        var sheet = new ContactSheet(onDark: true, width: 2300);
        sheet.Add(Moment(Holds), "held: the ring fills", 700, 1244).Add(Moment(Aims), "full: the circle closes", 700, 1244).Add(Moment(InTheGreen), "in the green, two seconds left", 700, 1244).NewRow();

        sheet.Add(Draw.CardFace(POWER_TYPE.Red, 3), "CardFace").Add(Draw.CardFace(POWER_TYPE.Red, 3, lit: true), "lit").Add(Draw.CardFace(POWER_TYPE.Yellow, 1), "").Add(Draw.CardFace(POWER_TYPE.Yellow, 1, lit: true), "lit");
        sheet.Add(Draw.CardNumber(4), "CardNumber").Add(Draw.CardPop(POWER_TYPE.Blue), "CardPop", 270, 270).Add(Draw.CardFlash(POWER_TYPE.Blue), "CardFlash", 270, 270).Add(Draw.AimLine(POWER_TYPE.Blue), "AimLine", 100, 270).NewRow();
        foreach (var distance in (float[])[0, 90, 170, 250, 330]) sheet.Add(Pulled(distance), $"pulled {distance}", 420, 230);
        sheet.Save(0.6f);
    }

    /// <summary>
    /// A new disc gets the same pull 60 times before its face is taken, so the picture shows where
    /// it has got to after that many frames. The pull leans down by a fifth: 250 becomes (250, 50).
    /// </summary>
    static Picture Pulled(float distance) => SkiaPictures.Draw(new(420, 230), (canvas, area) =>
    {
        var disc = new RubberDisc { MiddleRate = 0.3f };
        for (var frame = 0; frame < 60; frame++) disc.Follow(new(distance, distance * 0.2f));
        disc.Face(POWER_TYPE.Red, 2).PaintOn(canvas, SKRect.Create(area.Left, area.Top + 10, Card, Card));
    });

    static void Holds(Table table)
    {
        table.Put(Draw.CardGlow(POWER_TYPE.Red), 673, 1650, Card * 1.2f);
        table.Put(Draw.CardFace(POWER_TYPE.Blue, 1), 140, 1650, Card).Put(Draw.CardFace(POWER_TYPE.Yellow, 2), 407, 1650, Card).Put(Draw.CardNumber(2), 482, 1718, 80, 58);
        table.Put(Draw.CardRim(4), 940, 1650, Card).Put(Draw.CardFace(POWER_TYPE.Red, 1, lit: true), 940, 1650, Card);
        table.Put(Draw.HoldRing(0.64f), 673, 1650, Card * 1.2f).Put(Draw.CardRim(8), 673, 1650, Card * 1.2f).Put(Draw.CardFace(POWER_TYPE.Red, 3, lit: true), 673, 1650, Card * 1.2f).Put(Draw.CardNumber(3), 583, 1568, 80, 58);
    }

    static void Aims(Table table) => Circle(table, POWER_TYPE.Blue, 2.05f, 0.24f, 0.5f, 0);

    static void InTheGreen(Table table)
    {
        Circle(table, POWER_TYPE.Yellow, 2.05f, 0.24f, 0.07f, 0.4f);
        table.Put(Draw.HurryEdge(false), 55, 960, 110, 1920).Put(Draw.HurryEdge(true), 1025, 960, 110, 1920);
    }

    /// <summary>
    /// The ring is a radius in timing units, the disc a fraction of the reach; both are doubled
    /// because Put takes widths, so a ring of 2.05 is 4.1 units wide. A clock of 0 leaves out the
    /// shine and the clock.
    /// </summary>
    static void Circle(Table table, POWER_TYPE power, float ring, float disc, float circle, float clock)
    {
        const float x = 540, y = 904;
        table.Put(Draw.CardGlow(power), 673, 1650, Card * 1.2f);
        table.Put(Draw.TimingShade(), x, y, 1000).Line(Draw.AimLine(power), new(x, y), new(673, 1650));
        table.Put(Draw.TimingRing(power), x, y, Draw.TimingUnit * 2 * ring).Put(Draw.TimingDisc(power), x, y, Draw.TimingReach * 2 * disc);
        if (clock > 0) table.Put(Draw.TimingShine(), x, y).Put(Draw.TimingClock(clock), x, y, Draw.TimingUnit * 2 * ring);
        // Puts the middle of the arrow 28 above the top of the ring.
        table.Put(Draw.TimingCore(0.916f, 0.944f), x, y).Put(Draw.TimingCircle(circle), x, y).Put(Draw.TimingArrow(power), x, y - Draw.TimingUnit * ring - 28);
        foreach (var (place, other) in (ReadOnlySpan<(float, POWER_TYPE)>)[(140, POWER_TYPE.Red), (407, POWER_TYPE.Blue), (940, POWER_TYPE.Red)]) table.Put(Draw.CardFace(other, 1), place, 1650, Card, light: 0.45f);
        table.Put(Draw.CardRim(8), 673, 1650, Card * 1.2f).Put(Draw.CardFace(power, 2, lit: true), 673, 1650, Card * 1.2f).Put(Draw.CardNumber(2), 583, 1568, 80, 58);
    }

    static Picture Moment(Action<Table> put) => SkiaPictures.Draw(new(1080, 1920), (canvas, area) =>
    {
        canvas.Save();
        canvas.Translate(area.Left, area.Top);
        // One factor from the width serves both directions, so the area has to keep the shape of
        // 1080 by 1920.
        canvas.Scale(area.Width / 1080);
        canvas.ClipRect(new(0, 0, 1080, 1920));
        stadium.Paint(canvas, 0);
        put(new(canvas));
        canvas.Restore();
    });

    /// <summary>Places are middles, as in the scene.</summary>
    sealed class Table(SKCanvas canvas)
    {
        /// <summary>
        /// Without a size the picture keeps its own, with a size alone it becomes a square, and
        /// with a height too it takes both. A picture of 80 by 58 at (482, 1718) starts at (442,
        /// 1689).
        /// </summary>
        public Table Put(Picture picture, float x, float y, float size = 0, float height = 0, float light = 1)
        {
            var (w, h) = (size > 0 ? size : picture.Width, height > 0 ? height : size > 0 ? size : picture.Height);
            using var dim = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new Color(light, light, light).ToSk(), SKBlendMode.Modulate) };
            // The layer is multiplied by the light when it is restored, so 0.45 leaves 45 percent
            // of each colour.
            if (light < 1) canvas.SaveLayer(dim);
            picture.PaintOn(canvas, SKRect.Create(x - w / 2, y - h / 2, w, h));
            if (light < 1) canvas.Restore();
            return this;
        }

        public void Line(Picture picture, Vector2 from, Vector2 to)
        {
            canvas.Save();
            canvas.Translate(from.X, from.Y);
            // The picture runs downwards, so a quarter turn comes off the angle: a line straight
            // down has 90 degrees and is not turned. From (540, 904) to (673, 1650) it turns by
            // about -10 degrees and is about 758 long.
            canvas.RotateRadians(MathF.Atan2(to.Y - from.Y, to.X - from.X) - MathF.PI / 2);
            picture.PaintOn(canvas, new(-50, 0, 50, Vector2.Distance(from, to)));
            canvas.Restore();
        }
    }
}
