using System.Collections.Concurrent;
using Kiln;
using Vesk.Content.People;

namespace Vesk.Content.Cutscenes;

/// <summary>The footballers' motions, by the names that cut-scenes use.</summary>
static class FilmClips
{
    static readonly ConcurrentDictionary<string, BodyClip> mirrored = new();

    /// <param name="name">A leading minus asks for the mirror image.</param>
    public static BodyClip Get(string name)
    {
        if (name.StartsWith('-')) return mirrored.GetOrAdd(name, static name => Get(name[1..]).Mirrored());
        if (BodyClip.Installed.TryGetValue(name, out var clip)) return clip;
        Log.Warn($"No motion is called \"{name}\".");
        return BodyClip.Installed["Idle"];
    }
}
