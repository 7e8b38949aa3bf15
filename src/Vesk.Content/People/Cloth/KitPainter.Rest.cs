/*
 * Draws shorts, socks, shoes and gloves on the canvases that KitPainter hands out. Paint lays down
 * the colours, starting with a Clear that covers the whole texture, and Fold adds creases to a
 * separate grey canvas. Positions come from the layout entry of the garment, so the art holds
 * little geometry of its own. Later fills cover earlier ones, which makes their order matter.
 */
using System.Text.Json;
using SkiaSharp;

namespace Vesk.Content.People;

partial class KitPainter
{
    sealed class ShortsArt(KitPainter painter, ShortsColors colors, Print print) : Art
    {
        public override void Paint(SKCanvas canvas, JsonElement place)
        {
            canvas.Clear(SKColor.Parse(colors.Base));
            OnLegs(canvas, place, () =>
            {
                Fill(canvas, Rect(place.GetProperty("seam")), colors.Stripe);
                Fill(canvas, Rect(place.GetProperty("hem")), colors.Stripe);
            });
            // The number is written outside OnLegs: inside, it would appear on both legs and be
            // mirrored on the right one.
            if (print.Number == 0) return;
            var number = painter.layout.GetProperty("print").GetProperty("shorts");
            painter.Write(canvas, print.Number.ToString(), number[0].GetSingle(), number[1].GetSingle(), number[2].GetSingle(), colors.Stripe, null);
        }

        public override void Fold(SKCanvas canvas, JsonElement place) => OnLegs(canvas, place, () => painter.Crease(canvas, "leg"));

        /// <summary>
        /// Runs the same drawing once for each leg, with x = 0 moved to that leg's position. The
        /// right leg is mirrored by a scale of -1, so seam, hem and creases are described only
        /// once. The clip is set after the move and keeps each leg within 256 units to either side.
        /// </summary>
        static void OnLegs(SKCanvas canvas, JsonElement place, Action paint)
        {
            foreach (var (leg, side) in (ReadOnlySpan<(string, int)>)[("left", 1), ("right", -1)])
            {
                canvas.Save();
                canvas.Translate(place.GetProperty(leg).GetSingle(), 0);
                canvas.Scale(side, 1);
                canvas.ClipRect(new(-256, 0, 256, 512));
                paint();
                canvas.Restore();
            }
        }
    }

    sealed class SocksArt(KitPainter painter, SocksColors colors) : Art
    {
        public override void Paint(SKCanvas canvas, JsonElement place)
        {
            canvas.Clear(SKColor.Parse(colors.Base));
            Fill(canvas, Rect(place.GetProperty("cuff")), colors.Cuff);
            // Holds the top of the first ring, the height of a ring and the step from one to the
            // next. With two bands the tops lie at band[0] and band[0] + band[2]; with none the
            // loop draws nothing.
            var band = place.GetProperty("band");
            for (var i = 0; i < colors.Bands; i++)
                Fill(canvas, SKRect.Create(0, band[0].GetSingle() + i * band[2].GetSingle(), place.GetProperty("size")[0].GetSingle(), band[1].GetSingle()), colors.Cuff);
        }

        public override void Fold(SKCanvas canvas, JsonElement place)
        {
            // Sock creases are measured from the middle of the texture. The move needs no Save, as
            // nothing else is drawn on this canvas afterwards.
            canvas.Translate(place.GetProperty("size")[0].GetSingle() / 2, 0);
            painter.Crease(canvas, "sock");
        }
    }

    sealed class ShoesArt(KitPainter painter, ShoeColors colors) : Art
    {
        public override void Paint(SKCanvas canvas, JsonElement place)
        {
            canvas.Clear(SKColor.Parse(colors.Base));
            canvas.Save();
            canvas.Scale(place.GetProperty("scale")[0].GetSingle(), place.GetProperty("scale")[1].GetSingle());
            // A mark is either an SVG path under "d" or a rectangle under "bar", which is turned
            // by its angle round its own middle.
            foreach (var mark in painter.shoeArt.EnumerateArray())
            {
                if (mark.TryGetProperty("d", out var path))
                {
                    Fill(canvas, path.GetString()!, colors.Line);
                    continue;
                }
                var bar = Rect(mark.GetProperty("bar"));
                canvas.Save();
                canvas.RotateDegrees(mark.GetProperty("turn").GetSingle(), bar.MidX, bar.MidY);
                Fill(canvas, bar, colors.Line);
                canvas.Restore();
            }
            canvas.Restore();
            // The sole is given in texture units, so it must come after Restore has taken the
            // scale of the marks away.
            Fill(canvas, Rect(place.GetProperty("sole")), colors.Sole);
        }
    }

    sealed class GlovesArt(KitPainter painter, GloveColors colors) : Art
    {
        public override void Paint(SKCanvas canvas, JsonElement place)
        {
            canvas.Clear(SKColor.Parse(colors.Back));
            // Any colour name other than "accent" counts as the palm's. Palm and strap follow,
            // over whatever marks reach into them.
            foreach (var mark in painter.gloveArt.EnumerateArray())
                Fill(canvas, mark.GetProperty("d").GetString()!, mark.GetProperty("c").GetString() == "accent" ? colors.Accent : colors.Palm);
            Fill(canvas, Rect(place.GetProperty("palm")), colors.Palm);
            Fill(canvas, Rect(place.GetProperty("strap")), colors.Accent);
        }
    }
}
