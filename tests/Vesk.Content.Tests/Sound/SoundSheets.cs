/*
 * Draws sounds as pictures of their frequencies over time and collects them in sheets. Music and
 * SoundEffects pass their list, picture size and label to Save, which registers the sounds, loads
 * and paints them in parallel and adds them to the sheet in the order of the list. Paint gets each
 * column from Hearing.Spectrum, scales it by the loudest point of the clip and has Shade choose
 * the colours, so brightness cannot be compared between clips.
 */
using Kiln;
using SkiaSharp;
using Vesk.Content.Sound;

namespace Vesk.Content.Tests;

/// <summary>Music and effects to look at: time from left to right, 40 Hz to 16 kHz from bottom to top. A line marks the end of an intro.</summary>
static class SoundSheets
{
    const double Lowest = 40;
    const double Highest = 16000;
    const double Faintest = -62;

    [Sheet]
    public static void Music() => Save("Music", 600, 150, Sounds.Music, clip => $"{clip.Name} {clip.Seconds:0} s");

    [Sheet]
    public static void SoundEffects() => Save("SoundEffects", 230, 110, Sounds.Effects, clip => $"{clip.Name} {clip.Seconds * 1000:0} ms");

    static void Save(string name, int width, int height, IEnumerable<SoundInfo> sounds, Func<AudioClip, string> label)
    {
        Sounds.Register();
        var sheet = new ContactSheet(onDark: true, width: 2000);
        foreach (var (picture, text) in sounds.AsParallel().AsOrdered().Select(sound => Assets.Load<AudioClip>(sound.Path)!).Select(clip => (Paint(clip, width, height), label(clip))))
            sheet.Add(picture, text);
        sheet.Save(.7f, name);
    }

    static Picture Paint(AudioClip clip, int width, int height)
    {
        // A long window tells pitches apart but smears time. At 44100 Hz, 4096 samples last 93 ms
        // with bins of 11 Hz, and 1024 last 23 ms with bins of 43 Hz.
        var window = clip.Seconds > 4 ? 4096 : 1024;
        var sound = new float[clip.Frames];
        for (var i = 0; i < sound.Length; i++) sound[i] = (clip.Samples[2 * i] + clip.Samples[2 * i + 1]) * clip.Unit / 2;
        var power = new double[width, height];
        // Above zero, so that a silent clip does not divide by zero below.
        var loudest = 1e-9;
        for (var x = 0; x < width; x++)
        {
            // The window is centred on the moment of the column. The product is taken as long, as
            // 600 times the samples of a few minutes overflows an int.
            var spectrum = Hearing.Spectrum(sound, (int)((long)sound.Length * x / width) - window / 2, window);
            for (var y = 0; y < height; y++)
            {
                // Equal steps up the picture are equal musical intervals, as each row multiplies
                // the frequency by the same factor.
                var hz = Lowest * Math.Pow(Highest / Lowest, (double)y / height);
                var from = (int)(hz * window / clip.Rate);
                var to = (int)(hz * Math.Pow(Highest / Lowest, 1.0 / height) * window / clip.Rate);
                // High notes are soft, but heard as well as low ones.
                power[x, y] = spectrum[from..Math.Max(from + 1, to)].Max() * Math.Sqrt(hz);
                loudest = Math.Max(loudest, power[x, y]);
            }
        }
        using var bitmap = new SKBitmap(width, height);
        for (var x = 0; x < width; x++)
            for (var y = 0; y < height; y++)
                bitmap.SetPixel(x, height - 1 - y, clip.LoopFrom > 0 && (int)((long)clip.LoopFrom * width / clip.Frames) - x is 0 or 1
                    ? Palette.Flare500.ToSk()
                    : Shade(1 - 10 * Math.Log10(power[x, y] / loudest + 1e-12) / Faintest));
        return SkiaPictures.Bitmap(SKImage.FromBitmap(bitmap));
    }

    /// <summary>
    /// The upper colours begin at .7, which is 18.6 dB under the loudest point.
    /// </summary>
    static SKColor Shade(double light) => light < .7
        ? Color.Lerp(Palette.Ink950, Palette.Turf500, (float)Math.Max(0, light / .7)).ToSk()
        : Color.Lerp(Palette.Turf500, Palette.Chalk0, (float)((light - .7) / .3)).ToSk();
}
