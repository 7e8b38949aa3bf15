using System.Text.Json;
using Kiln;
using SkiaSharp;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>
/// The decoration of the stadiums in each part of the world: a pattern for the wall in the upper part of the texture, roof ribs in the
/// lower. It repeats every 64 of its 512 pixels.
/// </summary>
static class Motifs
{
    const int Width = 512, Height = 256, Period = 64;
    const int WallHeight = 160, RoofTop = 168;

    static readonly Lazy<JsonElement> areas = new(() => GameData.Installed.Read<JsonElement>("world/stadiums.json").GetProperty("areas"));

    /// <param name="name">"StIcon_MotifAsia"</param>
    public static Picture? Texture(string name)
    {
        const string start = "StIcon_Motif";
        if (!name.StartsWith(start, StringComparison.Ordinal) || !areas.Value.TryGetProperty(name[start.Length..], out var area)) return null;
        var (accent, second) = (Color.Hex(area.GetProperty("accent").GetString()!), Color.Hex(area.GetProperty("second").GetString()!));
        return SkiaPictures.Draw(new(Width, Height), (canvas, place) =>
        {
            canvas.Save();
            canvas.Translate(place.Left, place.Top);
            canvas.Scale(place.Width / Width, place.Height / Height);
            PaintWall(canvas, name[start.Length..], accent, Color.Lerp(second, Color.White, 0.3f));
            PaintRoof(canvas, Color.Lerp(accent, Color.White, 0.5f));
            canvas.Restore();
        });
    }

    static void PaintWall(SKCanvas canvas, string area, Color accent, Color pattern)
    {
        var wall = new SKRect(0, 0, Width, RoofTop - 4);
        canvas.Fill(wall, 0, Color.Lerp(accent, Color.White, area == "Neutral" ? 0.9f : 0.62f));
        canvas.Save();
        canvas.ClipRect(wall);
        if (area == "Asia") PaintWaves(canvas, pattern, Color.Lerp(accent, Color.White, 0.7f));
        else
            for (var x = -Period; x <= Width; x += Period) PaintPiece(canvas, area, x, accent, pattern);
        canvas.Restore();
    }

    /// <summary>Each row covers the lower half of the one above it.</summary>
    static void PaintWaves(SKCanvas canvas, Color pattern, Color ground)
    {
        for (var row = 0; row < 11; row++)
            for (var x = row % 2 == 0 ? 0 : -Period / 2; x <= Width + Period / 2; x += Period)
                foreach (var (radius, isLine) in (ReadOnlySpan<(float, bool)>)[(34, true), (27, false), (19, true), (11, false)])
                    canvas.FillCircle(new(x, row * 17), radius, isLine ? pattern : ground);
    }

    static void PaintPiece(SKCanvas canvas, string area, int x, Color accent, Color pattern)
    {
        switch (area)
        {
            case "Europe":
                canvas.Fill(new SKRect(x + 10, 50, x + 54, 200), 22, pattern);
                canvas.Fill(new SKRect(x, 18, x + Period, 30), 0, pattern);
                break;
            case "SouthAmerica":
                Shape(canvas, pattern, (x + 32, 12), (x + 62, 80), (x + 32, 148), (x + 2, 80));
                Shape(canvas, Color.White, (x + 32, 46), (x + 47, 80), (x + 32, 114), (x + 17, 80));
                break;
            case "NorthAmerica":
                Shape(canvas, pattern, (x, 0), (x + 30, 0), (x + 60, 80), (x + 30, WallHeight), (x, WallHeight), (x + 30, 80));
                break;
            case "Africa":
                foreach (var y in (ReadOnlySpan<float>)[10, 86])
                {
                    Shape(canvas, pattern, (x + 32, y), (x + 62, y + 64), (x + 2, y + 64));
                    Shape(canvas, Color.Lerp(accent, Color.Black, 0.35f), (x + 32, y + 28), (x + 45, y + 56), (x + 19, y + 56));
                }
                break;
            default:
                Shape(canvas, pattern, (x, 0), (x + 9, 0), (x + 73, WallHeight), (x + 64, WallHeight));
                Shape(canvas, pattern, (x + 64, 0), (x + 73, 0), (x + 9, WallHeight), (x, WallHeight));
                break;
        }
    }

    static void PaintRoof(SKCanvas canvas, Color rib)
    {
        canvas.Fill(new SKRect(0, RoofTop - 4, Width, Height), 0, Color.White);
        for (var x = 0; x < Width; x += Period) canvas.Fill(new SKRect(x, RoofTop - 4, x + 13, Height), 0, rib);
        canvas.Fill(new SKRect(0, Height - 14, Width, Height), 0, rib);
    }

    static void Shape(SKCanvas canvas, Color color, params (float X, float Y)[] corners)
    {
        using var shape = Strokes.Polygon(corners.Length, i => new(corners[i].X, corners[i].Y));
        canvas.Fill(shape, color);
    }
}
