using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Vesk.Content.Scenery;

/// <summary>
/// Everything that is drawn on the stadiums of an area, in one texture: people in the stands, the wall's pattern, ribs of the roof, the
/// pitch. Where it is transparent the mesh's colour shows, so a stadium takes a single draw call.
/// </summary>
static class StadiumSkin
{
    const int Size = 512;

    /// <summary>The upper and lower edge of each part. All but the pitch repeat sideways.</summary>
    public static readonly (float Top, float Bottom) Crowd = (4f / Size, 140f / Size), Wall = (156f / Size, 212f / Size), Roof = (228f / Size, 256f / Size);

    public static readonly (Vector2 Corner, Vector2 Size) Pitch = (new Vector2(4, 276) / Size, new Vector2(200, 128) / Size);

    /// <summary>A transparent spot.</summary>
    public static readonly Vector2 Plain = new(0.95f);

    static readonly Color[] people = [Color.White, Color.White, Color.Hex("E9B48E"), Color.Hex("F6D8BC"), Color.Hex("1C3F3A")];

    /// <param name="area">As in "StIcon_MotifAsia".</param>
    public static Texture Make(string area) => new(Size, Size, SkiaPictures.Draw(new(Size), (canvas, _) => Paint(canvas, area)).ToPixels(Size, Size)) { Repeats = true };

    static void Paint(SKCanvas canvas, string area)
    {
        PaintCrowd(canvas);
        if (Motifs.Texture("StIcon_Motif" + area) is { } motif)
        {
            // The motif's picture has the wall above, the roof below.
            PaintPart(canvas, motif, new(0, 150, Size, 218), new(0, 148, Size, 148 + 112));
            PaintPart(canvas, motif, new(0, 222, Size, 262), new(0, 262 - 122, Size, 262));
        }
        PaintPitch(canvas, new(0, 272, 208, 408));
    }

    static void PaintPart(SKCanvas canvas, Picture picture, SKRect part, SKRect area)
    {
        canvas.Save();
        canvas.ClipRect(part);
        picture.PaintOn(canvas, area);
        canvas.Restore();
    }

    static void PaintCrowd(SKCanvas canvas)
    {
        const int seat = 9;
        var dice = new SeededDice(5);
        for (var y = 0; y < 144; y += seat)
        {
            canvas.Fill(new SKRect(0, y, Size, y + 1.5f), 0, Color.Black.WithAlpha(0.12f));
            for (var x = 0; x < Size; x += seat)
                if (dice.Next() < 0.42f) canvas.Fill(new SKRect(x + 1.5f, y + 2, x + 7, y + 8), 2, people[(int)(dice.Next() * people.Length)]);
        }
    }

    static void PaintPitch(SKCanvas canvas, SKRect area)
    {
        for (var i = 0; i < 8; i++)
            canvas.Fill(new SKRect(area.Left + i * area.Width / 8, area.Top, area.Left + (i + 1) * area.Width / 8, area.Bottom), 0, Color.Hex(i % 2 == 0 ? "54CB7F" : "3FB96C"));
        var chalk = Color.White;
        const float line = 3.5f;
        var field = area.Inset(9);
        canvas.Ring(field, 0, line, chalk);
        canvas.Fill(new SKRect(field.MidX - line / 2, field.Top, field.MidX + line / 2, field.Bottom), 0, chalk);
        canvas.RingCircle(field.Middle(), 20, line, chalk);
        foreach (var left in (ReadOnlySpan<float>)[field.Left, field.Right - 28]) canvas.Ring(new(left, field.MidY - 30, left + 28, field.MidY + 30), 0, line, chalk);
    }
}
