/*
 * Draws a shirt: front, back, two sleeves and a swatch of the trim colour, all in one texture.
 * OnPanel gives each cloth panel its own clip and coordinates, and within it the pattern comes
 * first, then hem or cuff, then print. Pattern shapes and print positions come from the painter's
 * JSON, while colours and print belong to this one shirt. Fold uses the same panels, so that
 * creases line up with the painted cloth.
 */
using System.Text.Json;
using Kiln;
using SkiaSharp;

namespace Vesk.Content.People;

partial class KitPainter
{
    sealed class ShirtArt(KitPainter painter, ShirtColors colors, Print print) : Art
    {
        const string Gold = "#FFC531";

        static readonly SKPath star = Star(new(0, -20), 14);

        /// <summary>
        /// An unknown pattern name throws here, before anything is painted.
        /// </summary>
        readonly JsonElement pattern = painter.patterns.GetProperty(colors.Pattern);
        readonly JsonElement places = painter.layout.GetProperty("print");

        public override void Paint(SKCanvas canvas, JsonElement place)
        {
            canvas.Clear(SKColor.Parse(colors.Base));
            OnPanel(canvas, place.GetProperty("front"), () =>
            {
                Pattern(canvas, "front");
                Fill(canvas, Rect(place.GetProperty("hem")), colors.Trim);
                if (print.Number > 0) PrintFront(canvas);
            });
            OnPanel(canvas, place.GetProperty("back"), () =>
            {
                Pattern(canvas, "back");
                Fill(canvas, Rect(place.GetProperty("hem")), colors.Trim);
                if (print.Number > 0) PrintBack(canvas);
            });
            Sleeve(canvas, place, "sleeveLeft", 0);
            // Must follow Sleeve, whose base and pattern would cover the band. It depends on
            // IsStar alone, whereas the star over the crest also needs a number.
            if (print.IsStar) OnPanel(canvas, place.GetProperty("sleeveLeft"), () => Fill(canvas, new SKRect(-256, 150, 256, 205), Gold));
            Sleeve(canvas, place, "sleeveRight", 1);
            Fill(canvas, Rect(place.GetProperty("swatch")), colors.Trim);
        }

        public override void Fold(SKCanvas canvas, JsonElement place)
        {
            OnPanel(canvas, place.GetProperty("front"), () => painter.Crease(canvas, "panel"));
            OnPanel(canvas, place.GetProperty("back"), () => painter.Crease(canvas, "panel"));
            OnPanel(canvas, place.GetProperty("sleeveLeft"), () => painter.Crease(canvas, "sleeve"));
            OnPanel(canvas, place.GetProperty("sleeveRight"), () =>
            {
                // The sleeve creases are described once, and flipping x makes the right sleeve
                // mirror the left.
                canvas.Scale(-1, 1);
                painter.Crease(canvas, "sleeve");
            });
        }

        /// <summary>
        /// Goes round in ten steps of 36 degrees, starting straight up, with tips at even steps and
        /// notches at odd ones. For a radius of 14 the notches lie 6.3 from the middle.
        /// </summary>
        static SKPath Star(SKPoint middle, float radius)
        {
            using var builder = new SKPathBuilder();
            for (var i = 0; i < 10; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
                var reach = i % 2 == 0 ? radius : radius * 0.45f;
                var point = new SKPoint(middle.X + sin * reach, middle.Y - cos * reach);
                if (i == 0) builder.MoveTo(point);
                else builder.LineTo(point);
            }
            builder.Close();
            return builder.Detach();
        }

        static void OnPanel(SKCanvas canvas, JsonElement panel, Action paint)
        {
            canvas.Save();
            // The clip rectangle is in texture units, so it is set before the canvas moves to the
            // panel's origin. The other way round it would be shifted and scaled too.
            canvas.ClipRect(Rect(panel.GetProperty("rect")));
            var origin = panel.GetProperty("origin");
            canvas.Translate(origin[0].GetSingle(), origin[1].GetSingle());
            if (panel.TryGetProperty("scale", out var scale)) canvas.Scale(scale[0].GetSingle(), scale[1].GetSingle());
            paint();
            canvas.Restore();
        }

        void Pattern(SKCanvas canvas, string part)
        {
            // A pattern may leave a part out; that part then keeps the colour beneath.
            if (!pattern.TryGetProperty(part, out var paths)) return;
            foreach (var path in paths.EnumerateArray()) Fill(canvas, path.GetString()!, colors.Alt);
        }

        void Sleeve(SKCanvas canvas, JsonElement place, string name, int number) => OnPanel(canvas, place.GetProperty(name), () =>
        {
            // The number is the sleeve's index in "sleeveBase", 0 for left and 1 for right, so a
            // pattern can colour just one sleeve.
            if (pattern.TryGetProperty("sleeveBase", out var bases) && bases[number].GetString() == "alt")
                Fill(canvas, new SKRect(-256, 0, 256, 280), colors.Alt);
            Pattern(canvas, "sleeve");
            Fill(canvas, Rect(place.GetProperty("cuff")), colors.Trim);
        });

        void PrintFront(SKCanvas canvas)
        {
            var place = places.GetProperty("crest");
            canvas.Save();
            canvas.Translate(place[0].GetSingle(), place[1].GetSingle());
            using var field = Ink(colors.Trim);
            using var gold = Ink(Gold);
            // The crest is filled with the trim colour, so a dot of the same colour would vanish;
            // the base colour steps in.
            using var dot = Ink(colors.Alt == colors.Trim ? colors.Base : colors.Alt);
            canvas.DrawPath(painter.crest, field);
            canvas.DrawCircle(0, 22, 8, dot);
            if (print.IsStar) canvas.DrawPath(star, gold);
            canvas.Restore();
            // The chest number has its own place on the panel, so it is written after Restore has
            // undone the move to the crest.
            Write(canvas, "chest", print.Number.ToString());
        }

        void PrintBack(SKCanvas canvas)
        {
            if (print.Name.Length > 0) Write(canvas, "name", print.Name);
            Write(canvas, "number", print.Number.ToString());
        }

        /// <summary>
        /// Weighs the channels by how bright they look. White gives 1 and gets the dark edge; pure
        /// red gives 0.3 and gets the white one.
        /// </summary>
        static string EdgeOf(Color number) => 0.3f * number.R + 0.6f * number.G + 0.1f * number.B > 0.5f ? "#14202B" : "#FFFFFF";

        void Write(SKCanvas canvas, string where, string text)
        {
            var place = places.GetProperty(where);
            var (middle, baseline, size) = (place[0].GetSingle(), place[1].GetSingle(), place[2].GetSingle());
            // Hoops look like extra strokes, so letters get two outlines.
            if (colors.Pattern == "hoops") painter.Write(canvas, text, middle, baseline, size, colors.Number, colors.Number, 0.29f);
            // This narrower outline covers the inner part of the wide one. Half of a stroke lies
            // outside the letter, so at size 100 the edge reaches 8.5 units out and the ring for
            // hoops 14.5, leaving 6 of it in view.
            painter.Write(canvas, text, middle, baseline, size, colors.Number, colors.Edge ?? EdgeOf(Color.Hex(colors.Number)));
        }
    }
}
