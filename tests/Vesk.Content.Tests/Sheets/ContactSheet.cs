/*
 * Lays pictures, labels and headings out in rows and saves them as one PNG. Heading and Add place
 * things at a cursor held in x, y and rowHeight and only queue the painting in steps, because the
 * height of the surface is unknown until the last row has ended. Save comes last: it closes that
 * row, makes the surface and replays the steps in order. Write stores the file under the
 * repository root.
 */
using System.Runtime.CompilerServices;
using Kiln;
using SkiaSharp;

namespace Vesk.Content.Tests;

/// <summary>Pictures in rows with their names, as wide as a screen.</summary>
sealed class ContactSheet(bool onDark = false, float width = 1080)
{
    const float Margin = 44, Gap = 28, LabelHeight = 44;

    readonly List<Action<SKCanvas>> steps = [];
    float x = Margin, y = Margin, rowHeight;

    public ContactSheet Heading(string text)
    {
        NewRow();
        // The step runs after y has moved on, so it has to keep this copy.
        var at = y;
        steps.Add(canvas =>
        {
            Draw.Sash().PaintOn(canvas, SKRect.Create(Margin, at, 22, 44));
            Lettering.Paint(canvas, SKRect.Create(Margin + 36, at, width, 44), text, 48, Text, -1);
        });
        y += 74;
        return this;
    }

    public ContactSheet Add(Picture? picture, string label = "", float pictureWidth = 0, float pictureHeight = 0)
    {
        var (w, h) = (pictureWidth > 0 ? pictureWidth : picture?.Width ?? 100, pictureHeight > 0 ? pictureHeight : picture?.Height ?? 100);
        if (x + w > width - Margin + 1) NewRow();
        var area = SKRect.Create(x, y, w, h);
        steps.Add(canvas =>
        {
            if (picture == null) canvas.Fill(area, 0, Color.Hex("FF00FF"));
            else picture.PaintOn(canvas, area);
            if (label.Length > 0) Lettering.Paint(canvas, SKRect.Create(area.Left - 8, area.Bottom + 10, w + 16, 30), label, 26, Text, leans: false, script: Script.Text);
        });
        x += w + Gap;
        rowHeight = MathF.Max(rowHeight, h + (label.Length > 0 ? LabelHeight : 0));
        return this;
    }

    public ContactSheet NewRow()
    {
        // In an empty row y stays where it is, so repeated calls add no gap.
        if (x > Margin) y += rowHeight + Gap;
        (x, rowHeight) = (Margin, 0);
        return this;
    }

    public void Save(float scale = 0.5f, [CallerMemberName] string name = "")
    {
        // Adds the last row's height to y, without which the surface would cut that row off.
        NewRow();
        using var surface = SKSurface.Create(new SKImageInfo((int)(width * scale), (int)((y + Margin) * scale)));
        surface.Canvas.Clear((onDark ? Palette.Ink900 : Palette.Chalk50).ToSk());
        surface.Canvas.Scale(scale);
        foreach (var step in steps) step(surface.Canvas);
        Write(surface, name);
    }

    public static void Write(SKSurface surface, string name)
    {
        var folder = Directory.CreateDirectory(Path.Combine(Root(), "artifacts", "shots", "content")).FullName;
        using var image = surface.Snapshot();
        File.WriteAllBytes(Path.Combine(folder, name + ".png"), image.Encode(SKEncodedImageFormat.Png, 90).ToArray());
    }

    Color Text => onDark ? Palette.TextOnDark : Palette.TextOnLight;

    /// <summary>
    /// The path is that of the calling source file, and the root is three steps up from its folder,
    /// so a caller has to lie as deep as this one.
    /// </summary>
    public static string Root([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "..", "..", ".."));
}
