using Vesk.Content.Cutscenes;
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>Builds scenes from their keys and caches them.</summary>
sealed class DemoXXLoader(DemoManager manager)
{
    /// <summary>Seen from a distance and only for moments.</summary>
    static readonly AvatarValue keeperLook = new() { Type = AVATAR_TYPE.Player, HeadModel = "Head_Keeper", BodyTex = "Keeper" };

    readonly Dictionary<string, Task<DemoXX?>> scenes = [];
    Task? dressing;

    /// <summary>The goalkeeper of scenes that bring their own; null until such a scene is loaded.</summary>
    public SoccerPlayer? Keeper { get; private set; }

    /// <summary>Never fails; null if there is no scene of this kind.</summary>
    public Task<DemoXX?> Load(string key)
    {
        if (scenes.TryGetValue(key, out var known) && (!known.IsCompleted || known.IsCompletedSuccessfully && known.Outcome() is not { IsDestroyed: true })) return known;
        return scenes[key] = Make(key);
    }

    async Task<DemoXX?> Make(string key)
    {
        // Footballers who exist already, even if still hidden, will probably play in it.
        float[] sizes = [.. Scenes.All<SoccerPlayer>(alsoInactive: true).Select(TemplateBuilder.SizeOf).Distinct()];
        if (await manager.Own(Task.Run(() => Read(key, sizes))) is not { } scene)
        {
            Log.Warn($"There is no cut-scene \"{key}\".");
            return null;
        }
        if (scene.Keeper is { } role)
        {
            await manager.Own(dressing ??= DressKeeper());
            var size = TemplateBuilder.SizeOf(Keeper!);
            await manager.Own(Task.Run(() => BodyTake.Get(role, scene.Length, size)));
        }
        var made = DemoXX.Build(scene);
        made.Actor.SetParent(manager.Actor);
        foreach (var canvas in scene.Canvases) manager.UI?.Prepare(canvas.Canvas);
        // Drawing something for the first time is slow.
        await manager.Own(Renderer.Prepare(made.Actor));
        return made;
    }

    async Task DressKeeper()
    {
        var locker = new Actor("Locker") { ActiveSelf = false };
        locker.SetParent(manager.Actor);
        var keeper = SoccerPlayer.Create("Keeper", Detail.Middle);
        keeper.Actor.SetParent(locker);
        await keeper.Setup2(keeperLook, POSITION_ID.GK, AnimatorMove.RootMotion.Ignore, MotionMode.AnimationPlayable, autoPoseChange: false);
        Keeper = keeper;
    }

    /// <summary>Works out how footballers of these sizes move in a scene, so call it on a worker thread.</summary>
    public static SceneScript? Read(string key, float[] sizes)
    {
        try
        {
            if (CutsceneBook.Find(key) is not { } scene) return null;
            if (scene.Name != key && !scene.IsForAll) Log.Warn($"Nobody wrote the cut-scene \"{key}\": {scene.Name} stands for it.");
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
