/*
 * Runs the game frame by frame at its own pace and gathers small pictures with captions, which
 * Save lays out on numbered PNG sheets. Run is called once a frame: it advances the game, lets
 * Listen note the sounds that have begun and on some frames lets Keep take a picture. Sounds wait
 * in a shared list until the next picture takes them into its caption. Save comes last, when the
 * pictures are complete.
 */
using System.Diagnostics;
using Kiln;
using SkiaSharp;
using Vesk.Content;
using Vesk.Content.Sound;
using Vesk.Desktop;

namespace Vesk.Journeys;

/// <summary>
/// What a player sees and hears while one thing leads to the next: the game at its true pace, a small picture every so often on
/// sheets, and below each the time, the sounds that began and whether the input was locked.
/// </summary>
sealed class Film(string file, int interval)
{
    /// <summary>
    /// In pixels: the longer side of a picture, the room for two lines of text below it, and the
    /// limits of a sheet.
    /// </summary>
    const int Longest = 320, Caption = 44, SheetWidth = 1800, SheetHeight = 1500;

    static readonly SKFont font = new(SKTypeface.Default, 12);

    readonly Stopwatch clock = Stopwatch.StartNew();
    readonly List<(byte[] Pixels, SKSizeI Size, string Text)> pictures = [];
    readonly Dictionary<AudioSource, AudioClip?> heard = [];
    readonly List<string> sounds = [];
    int frames;
    double spent;

    public void Run(Launch launch)
    {
        // The first frame is a picture, then one in each interval. The frames between are stepped
        // without drawing, which saves time.
        var isPicture = frames++ % interval == 0;
        if (isPicture) launch.Window.RunFrame();
        else launch.Host.Step(draws: false);
        Listen();
        if (isPicture)
        {
            // Keeping a picture costs no game time.
            var begin = clock.Elapsed.TotalSeconds;
            Keep();
            spent += clock.Elapsed.TotalSeconds - begin;
        }
        // Game time minus real time, without the time spent on keeping pictures. After 2.0 seconds
        // of game, with 1.9 on the clock and 0.1 of them spent, the game is 0.2 ahead and sleeps
        // that long. If it is behind, it goes on without a pause and catches up.
        var ahead = frames * Time.FrameLength - (clock.Elapsed.TotalSeconds - spent);
        if (ahead > 0) Thread.Sleep(TimeSpan.FromSeconds(ahead));
    }

    public void Save()
    {
        // The window may have changed its shape meanwhile.
        var width = pictures.Select(picture => picture.Size.Width).DefaultIfEmpty(Longest).Max();
        var height = pictures.Select(picture => picture.Size.Height).DefaultIfEmpty(Longest).Max() + Caption;
        // A picture of 540 x 960 shrinks to 180 x 320 and takes 364 with its caption. That makes
        // 10 columns and 4 rows, so 40 pictures a sheet. The largest picture sets the size of the
        // cells for all sheets.
        var columns = SheetWidth / width;
        foreach (var (number, shown) in pictures.Chunk(columns * (SheetHeight / height)).Index())
        {
            // Rounded up, so that a last row with few pictures has its place: 23 pictures in 10
            // columns need 3 rows.
            var rows = (shown.Length + columns - 1) / columns;
            using var sheet = SKSurface.Create(new SKImageInfo(columns * width, rows * height));
            sheet.Canvas.Clear(SKColors.White);
            using var paint = new SKPaint { Color = SKColors.Black, IsAntialias = true };
            for (var i = 0; i < shown.Length; i++)
            {
                var (x, y) = (i % columns * width, i / columns * height);
                using var picture = SKImage.FromPixelCopy(new SKImageInfo(shown[i].Size.Width, shown[i].Size.Height, SKColorType.Rgba8888, SKAlphaType.Premul), shown[i].Pixels);
                sheet.Canvas.DrawImage(picture, x, y, SKSamplingOptions.Default);
                var lines = shown[i].Text.Split('\n');
                for (var line = 0; line < lines.Length; line++) sheet.Canvas.DrawText(lines[line], x + 3, y + height - Caption + 13 + line * 13, SKTextAlign.Left, font, paint);
            }
            using var image = sheet.Snapshot();
            using var png = image.Encode(SKEncodedImageFormat.Png, 100);
            File.WriteAllBytes($"{file} {number + 1}.png", png.ToArray());
        }
    }

    void Keep()
    {
        // Without a picture the sounds stay in the list and appear below the next one.
        if (Screen.Capture() is not { } picture) return;
        var locks = UILockManager.Instance?.GetLockCount() ?? 0;
        var busy = Scenes.All<BaseSceneController>().Where(screen => screen.Errand.IsBusy).Select(screen => "E").LastOrDefault();
        var scale = Longest / MathF.Max(picture.Width, picture.Height);
        var size = new SKSizeI((int)MathF.Round(picture.Width * scale), (int)MathF.Round(picture.Height * scale));
        // The caption gives the game time in seconds, L with the number of locks, an E if a
        // screen's errand is busy, and the last open scene; the second line names the sounds.
        pictures.Add((picture.ToPixels(size.Width, size.Height), size, $"{frames * Time.FrameLength:0.00} L{locks}{busy} {string.Join(' ', Scenes.Open.Select(scene => scene.Name).TakeLast(1))}\n{string.Join(' ', sounds)}"));
        sounds.Clear();
    }

    void Listen()
    {
        if (SoundManager.Instance is not { } manager) return;
        foreach (var source in manager.SourceSeList.Concat(manager.SourceBgmList))
        {
            // A source that is silent counts as having no clip, so the same clip is noted again
            // after a pause. While it goes on playing, it is noted once.
            var clip = source.IsPlaying ? source.Clip : null;
            if (clip != null && clip != heard.GetValueOrDefault(source))
                sounds.Add(Sounds.Effects.Concat(Sounds.Music).First(sound => Assets.Load<AudioClip>(sound.Path) == clip).Key);
            heard[source] = clip;
        }
    }
}
