/*
 * Paints three repeating textures in memory: a crowd, the same grid of seats without people, and
 * the writing on the boards. Each method prepares its colours and hands a drawing function to
 * Paint, which owns the bitmap and copies its pixels into the texture. Crowd and EmptySeats use
 * the same cells and row order, so a seat lies in the same cell on both.
 */
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>The people on the stands, the seats that they leave, and what is written on the boards.</summary>
static class StandPictures
{
    /// <summary>
    /// With cells of 32 pixels this makes a picture of 1024 by 512.
    /// </summary>
    public const int Seats = 32, Rows = 16;

    const int Cell = 32;

    /// <param name="calm">How strongly they are tinted in the green of the stand, so that the players in front stand out.</param>
    public static Texture Crowd(StageLook look, float calm)
    {
        var (ground, tint) = (StageLook.CrowdGround, look.Color("crowdTint"));
        Color[] List(string name) => [.. StageLook.Crowd(name).Select(color => Color.Lerp(color * tint, ground, calm))];
        var (skin, hair, cloth) = (List("skin"), List("hair"), List("cloth"));
        // One sequence of numbers serves seats, places and colours alike, so adding, removing or
        // moving a draw changes all the people painted after it.
        var random = new SeededDice(11);
        return Paint(Seats * Cell, Rows * Cell, canvas =>
        {
            canvas.Clear(ToSkia(Color.Lerp(ground * tint, Color.Black, 0.12f)));
            for (var row = 0; row < Rows; row++)
                for (var seat = 0; seat < Seats; seat++)
                {
                    if (random.Next() < 0.05f) continue;
                    // Shifts a person by up to 2 pixels sideways and 3 down. The body can then
                    // reach 2 pixels into the next row, whose people are painted later and cover
                    // it.
                    var (x, y) = ((seat + 0.5f) * Cell + random.Next() * 4 - 2, row * Cell + random.Next() * 3);
                    var face = Pick(skin);
                    canvas.Fill(SKRect.Create(x - 12, y + 18, 24, 13), 7, Pick(cloth));
                    // The hair is a larger circle, 2 pixels higher than the face that is painted
                    // over it, so it shows mainly as a rim on top. The face's colour is picked
                    // once and used again for a raised arm.
                    canvas.FillCircle(new(x, y + 11.5f), 7.6f, Pick(hair));
                    canvas.FillCircle(new(x, y + 13.5f), 5.8f, face);
                    if (random.Next() < 0.12f) canvas.Fill(SKRect.Create(x + 7.5f, y + 4, 4.5f, 18), 2, face);
                }
        });

        Color Pick(Color[] colors) => colors[(int)(random.Next() * colors.Length)];
    }

    public static Texture EmptySeats(StageLook look, float calm)
    {
        var (ground, seat) = (StageLook.CrowdGround * look.Color("crowdTint"), Tokens.Color("scene3d.stadium.seat") * look.Color("crowdTint"));
        var random = new SeededDice(12);
        return Paint(Seats * Cell, Rows * Cell, canvas =>
        {
            canvas.Clear(ToSkia(Color.Lerp(ground, Color.Black, 0.12f)));
            for (var row = 0; row < Rows; row++)
                for (var place = 0; place < Seats; place++)
                {
                    var (x, y, shade) = ((place + 0.5f) * Cell, row * Cell, Color.Lerp(Color.Lerp(seat, Color.White, random.Next() * 0.12f), ground, calm));
                    canvas.Fill(SKRect.Create(x - 12, y + 12, 24, 12), 5, shade);
                    canvas.Fill(SKRect.Create(x - 12, y + 22, 24, 8), 3, Color.Lerp(shade, Color.Black, 0.25f));
                }
        });
    }

    public static Texture Boards()
    {
        var text = Words.Get("Label_Game_Name", "English")!.ToUpperInvariant();
        var (ground, letters) = (Tokens.Color("scene3d.stadium.board"), Tokens.Color("scene3d.stadium.boardText"));
        return Paint(1024, 64, canvas =>
        {
            canvas.Clear(ToSkia(ground));
            Lettering.Paint(canvas, new(24, 4, 620, 60), text, 62, letters, -1, leans: false);
            foreach (var (x, color) in (ReadOnlySpan<(float, Color)>)[(680, Palette.Chalk100), (740, letters), (900, letters)])
            {
                // Moving the origin to the board's middle first makes the bar lean about its own
                // centre: its top goes 8.8 pixels to the right, its bottom as far to the left.
                // Restore keeps these steps from adding up over the bars.
                canvas.Save();
                canvas.Translate(x, 32);
                canvas.Skew(-0.4f, 0);
                canvas.Fill(new SKRect(0, -22, 36, 22), 0, color);
                canvas.Restore();
            }
        });
    }

    static Texture Paint(int width, int height, Action<SKCanvas> paint)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        // Drawing has to be finished before Bytes copies the pixels; the copy outlives the bitmap.
        using (var canvas = new SKCanvas(bitmap)) paint(canvas);
        return new(width, height, bitmap.Bytes) { Repeats = true };
    }

    /// <summary>
    /// Drops alpha and rounds down, so 0.5 becomes 127. Channels are expected between 0 and 1.
    /// </summary>
    static SKColor ToSkia(Color color) => new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255));
}
