using Kiln;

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
            movie.Prepare();
            foreach (var time in times) sheet.Add(movie.At(time), $"{movie.GetType().Name} {time}", 410, 729);
            sheet.NewRow();
        }
        sheet.Add(Draw.GameIcon()).Add(Draw.GameIcon(), "", 64, 64).Add(Draw.GameIcon(), "", 32, 32).Add(Draw.TitleMark(), "", 400, 268).Add(Draw.TitleMark(true), "", 600, 120);
        sheet.Save(0.6f);
    }

    [Sheet]
    public static void TitlePlayers()
    {
        var sheet = new ContactSheet(width: 2300);
        for (var turn = 0f; turn <= 1; turn += 0.2f)
        {
            var start = System.Diagnostics.Stopwatch.StartNew();
            var picture = TitlePlayer.Take(turn);
            sheet.Add(picture, $"{turn:F1}: {start.ElapsedMilliseconds} ms", 330, 528);
        }
        sheet.Save(0.7f);
    }
}
