using Vesk.Content.Cutscenes;
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>Makes scenes by their keys and keeps them.</summary>
sealed class DemoXXLoader(DemoManager manager)
{
    readonly Dictionary<string, Task<DemoXX?>> scenes = [];

    /// <summary>Never fails; null if there is no scene of this kind.</summary>
    public Task<DemoXX?> Load(string key)
    {
        if (scenes.TryGetValue(key, out var known) && (!known.IsCompleted || known is { IsCompletedSuccessfully: true, Result: not { IsDestroyed: true } })) return known;
        return scenes[key] = Make(key);
    }

    async Task<DemoXX?> Make(string key)
    {
        // Whoever is there already will probably play in it.
        float[] sizes = [.. Scenes.All<SoccerPlayer>().Select(TemplateBuilder.SizeOf).Distinct()];
        if (await manager.Own(Task.Run(() => Read(key, sizes))) is not { } scene)
        {
            Log.Warn($"There is no cut-scene \"{key}\".");
            return null;
        }
        var made = DemoXX.Build(scene);
        made.Actor.SetParent(manager.Actor);
        return made;
    }

    static SceneScript? Read(string key, float[] sizes)
    {
        try
        {
            if (CutsceneBook.Find(key) is not { } scene) return null;
            foreach (var role in scene.Offence.Concat(scene.Defence))
                foreach (var size in sizes) BodyTake.Get(role, scene.Length, size);
            return scene;
        }
        catch (Exception e)
        {
            Log.Warn($"The cut-scene \"{key}\" could not be read. {e}");
            return null;
        }
    }
}
