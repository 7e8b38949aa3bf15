using System.Collections.Concurrent;
using System.Text.Json;
using Kiln;
using Vesk.Content.People;
using Vesk.Town;

namespace Vesk.Content.Cutscenes;

/// <summary>The footballers' motions, with those that only films need.</summary>
static class FilmClips
{
    static readonly Dictionary<string, BodyClip> own = BodyClip.Read(GameData.Installed.Read<JsonElement>("cutscenes/poses.json"));
    static readonly ConcurrentDictionary<string, BodyClip> mirrored = new();

    /// <param name="name">With a minus before it, the mirror image.</param>
    public static BodyClip Get(string name)
    {
        if (name.StartsWith('-')) return mirrored.GetOrAdd(name, static name => Get(name[1..]).Mirrored());
        if (own.TryGetValue(name, out var clip) || BodyClip.Installed.TryGetValue(name, out clip)) return clip;
        Log.Warn($"No motion is called \"{name}\".");
        return BodyClip.Installed["Idle"];
    }
}
