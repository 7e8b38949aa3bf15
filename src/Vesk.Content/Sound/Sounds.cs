using System.Runtime.InteropServices;
using Kiln;
using Vesk.Content.Sound.Mixing;
using Vesk.Content.Sound.Scores;

namespace Vesk.Content.Sound;

/// <summary>
/// All music and sound effects by key, composed by the program. Their clips are <see cref="Assets"/> and may be loaded when they are
/// to be heard: an effect is there at once, and a piece of music begins as soon as it is made.
/// </summary>
public static class Sounds
{
    const string MusicFolder = "SoundData/BGM/";
    const string EffectFolder = "SoundData/SE/";

    /// <summary>Raise it when the same score sounds different.</summary>
    const int MusicVersion = 4;

    public static IReadOnlyList<SoundInfo> Music { get; } =
        [.. Recipes.Installed.Pieces.Values.Select(piece => new SoundInfo(piece.Name, MusicFolder + piece.Name, piece.Use, 0, true, piece.Intro != ""))];

    public static IReadOnlyList<SoundInfo> Effects { get; } =
        [.. Recipes.Installed.Effects.Values.Select(effect => new SoundInfo(effect.Name, EffectFolder + effect.Name, effect.Use, effect.Priority, effect.Loop, false, effect.Varies))];

    internal static void Register()
    {
        Assets.Provide(MusicFolder, name => Recipes.Installed.Pieces.TryGetValue(name, out var piece) ? MusicOf(piece, Assets.Cache) : null, heavy: true);
        Assets.Provide(EffectFolder, name => Recipes.Installed.Effects.TryGetValue(name, out var effect) ? EffectOf(effect) : null);
        // On one worker, those first that are heard first, so that none has to be made when it should sound.
        Task.Run(() =>
        {
            foreach (var effect in Effects) Assets.Load<AudioClip>(effect.Path);
        });
    }

    internal static AudioClip MusicOf(Piece piece, AssetCache cache)
    {
        var maker = new MusicMaker(piece, Recipes.Installed.Instruments);
        var rendering = Task.Run(() =>
        {
            var made = cache.GetOrMake($"{MusicFolder}{piece.Name}/{Recipes.Installed.MusicHash}", MusicVersion, () => MemoryMarshal.AsBytes<short>(maker.Make().Frames).ToArray());
            return MemoryMarshal.Cast<byte, short>(made).ToArray();
        });
        return new(piece.Name, Samples.Rate, Recording.Channels, maker.IntroFrames + maker.LoopFrames, rendering, maker.IntroFrames) { Unit = MusicMaker.Highest / short.MaxValue };
    }

    internal static AudioClip EffectOf(Effect effect) =>
        new(effect.Name, Samples.Rate, Recording.Channels, EffectMaker.Make(effect, Recipes.Installed.Instruments).Frames) { Unit = EffectMaker.Highest / short.MaxValue };
}
