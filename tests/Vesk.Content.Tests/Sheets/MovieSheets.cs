/*
 * Samples movies at chosen times, and renders the turns of the title's player into image files.
 * Movies goes through each clip's list of seconds and gives it a row of its own. TitlePlayers runs
 * only when asked for by name, because besides its sheet it overwrites files in the data folder.
 */
using Kiln;
using SkiaSharp;

namespace Vesk.Content.Tests;

static class MovieSheets
{
    [Sheet]
    public static void Movies()
    {
        var scene = new TitleScene();
        var sheet = new ContactSheet(width: 2300);
        foreach (var (movie, times) in (ReadOnlySpan<(MovieClip, double[])>)[(new StartUpMovie(), [0.3, 0.6, 0.9, 1.2, 1.45]), (new TitleMovie(scene), [0.2, 0.6, 1, 1.5, 2]), (new TitleLoopMovie(scene), [0, 4, 8])])
        {
            // Comes before the first At, once for each clip.
            movie.Prepare();
            foreach (var time in times) sheet.Add(movie.At(time), $"{movie.GetType().Name} {time}", 410, 729);
            sheet.NewRow();
        }
        sheet.Add(new StartUpMovie().At(0.7), "Wide", 1280, 720).NewRow();
        sheet.Add(Draw.GameIcon()).Add(Draw.GameIcon(), "", 64, 64).Add(Draw.GameIcon(), "", 32, 32);
        sheet.Save(0.6f);
    }

    /// <summary>Draws the player of the title anew, into the data.</summary>
    [Sheet(OnlyByName = true)]
    public static void TitlePlayers()
    {
        var sheet = new ContactSheet(width: 2900);
        for (var turn = 0; turn < TitlePlayer.Turns; turn++)
        {
            var picture = TitlePlayer.Draw(turn);
            sheet.Add(picture, $"{turn}", 330, 528);
            // The colour type and premultiplied alpha tell Skia how to read the bytes from
            // ToPixels, so they have to match what it returns.
            using var image = SKImage.FromPixelCopy(new SKImageInfo((int)picture.Width, (int)picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), picture.ToPixels((int)picture.Width, (int)picture.Height));
            using var pixels = image.PeekPixels();
            // The encoding is lossless, so 100 asks for effort in packing, not for picture
            // quality.
            using var file = pixels.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 100))!;
            var path = Path.Combine(ContactSheet.Root(), "data", TitlePlayer.FileOf(turn));
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, file.ToArray());
        }
        sheet.Save(0.7f);
    }
}
