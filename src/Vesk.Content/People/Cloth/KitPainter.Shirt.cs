using System.Text.Json;
using SkiaSharp;

namespace Vesk.Content.People;

partial class KitPainter
{
    sealed class ShirtArt(KitPainter painter, ShirtColors colors, Print print) : Art
    {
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
                canvas.Scale(-1, 1);
                painter.Crease(canvas, "sleeve");
            });
        }

        static void OnPanel(SKCanvas canvas, JsonElement panel, Action paint)
        {
            canvas.Save();
            canvas.ClipRect(Rect(panel.GetProperty("rect")));
            var origin = panel.GetProperty("origin");
            canvas.Translate(origin[0].GetSingle(), origin[1].GetSingle());
            if (panel.TryGetProperty("scale", out var scale)) canvas.Scale(scale[0].GetSingle(), scale[1].GetSingle());
            paint();
            canvas.Restore();
        }

        void Pattern(SKCanvas canvas, string part)
        {
            if (!pattern.TryGetProperty(part, out var paths)) return;
            foreach (var path in paths.EnumerateArray()) Fill(canvas, path.GetString()!, colors.Alt);
        }

        void Sleeve(SKCanvas canvas, JsonElement place, string name, int number) => OnPanel(canvas, place.GetProperty(name), () =>
        {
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
            using var dot = Ink(colors.Alt == colors.Trim ? colors.Base : colors.Alt);
            canvas.DrawPath(painter.crest, field);
            canvas.DrawCircle(0, 22, 8, dot);
            canvas.Restore();
            Write(canvas, "chest", print.Number.ToString());
        }

        void PrintBack(SKCanvas canvas)
        {
            if (print.Name.Length > 0) Write(canvas, "name", print.Name);
            Write(canvas, "number", print.Number.ToString());
        }

        void Write(SKCanvas canvas, string where, string text)
        {
            var place = places.GetProperty(where);
            painter.Write(canvas, text, place[0].GetSingle(), place[1].GetSingle(), place[2].GetSingle(), colors.Number, colors.Edge);
        }
    }
}
