/*
 * Reads the music and effects data and offers their contents by name. Installed creates its
 * instance on first use and then returns the same one. The instruments of both files share one
 * dictionary, so pieces and effects can use each other's.
 */
using System.Security.Cryptography;
using System.Text;
using Vesk.Content.Sound.Scores;
using Vesk.Content.Sound.Synthesis;
using Vesk.Town;

namespace Vesk.Content.Sound;

/// <summary>All instruments, pieces and effects, as they are written in the game's data.</summary>
sealed class Recipes
{
    static readonly Lazy<Recipes> installed = new(() => new(GameData.Installed));

    Recipes(GameData data)
    {
        // Hashes the raw text, so even a changed space gives a new hash, while a change in
        // effects.json does not.
        MusicHash = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(data.Text("sound/music.json"))));
        var music = data.Read<MusicFile>("sound/music.json");
        var effects = data.Read<EffectFile>("sound/effects.json");
        // ToDictionary throws if both files give an instrument the same name. Each value is copied
        // with its key as Name.
        Instruments = music.Instruments.Concat(effects.Instruments).ToDictionary(pair => pair.Key, pair => pair.Value with { Name = pair.Key });
        Pieces = music.Pieces.ToDictionary(pair => pair.Key, pair => pair.Value with { Name = pair.Key });
        Effects = effects.Effects.ToDictionary(pair => pair.Key, pair => pair.Value with { Name = pair.Key });
    }

    public static Recipes Installed => installed.Value;

    /// <summary>Changes with every note of the music.</summary>
    public string MusicHash { get; }
    public IReadOnlyDictionary<string, Instrument> Instruments { get; }
    public IReadOnlyDictionary<string, Piece> Pieces { get; }
    public IReadOnlyDictionary<string, Effect> Effects { get; }

    sealed record MusicFile(Dictionary<string, Instrument> Instruments, Dictionary<string, Piece> Pieces);

    sealed record EffectFile(Dictionary<string, Instrument> Instruments, Dictionary<string, Effect> Effects);
}
