/*
 * Queues loads and unloads and carries them out in Serve, so that no scene is built or destroyed
 * inside the call that asks for it. Build wakes the new scene and puts its task into started;
 * ReportLoaded completes it and so has to run after the Starts. If a request fails, its own task
 * gets the exception and the queue goes on.
 */
using SkiaSharp;

namespace Kiln;

sealed class SceneLoader(ObjectLoop objects)
{
    readonly Queue<Request> requests = [];
    readonly List<(Scene Scene, TaskCompletionSource<Scene> Done)> started = [];

    public List<Scene> Open { get; } = [];

    public Scene Kept { get; } = new("Kept") { IsLoaded = true };

    public Task<Scene> Load(string name, bool alone)
    {
        // Looked up first: an unknown name throws here, before any waiting request is dropped.
        var recipe = Scenes.RecipeOf(name);
        if (alone) DropWaiting();
        return Ask(new(recipe, null, alone));
    }

    public Task Unload(Scene scene) => Ask(new(null, scene, false));

    /// <summary>Handles the requests made before this frame. Called before the frame's Starts.</summary>
    public void Serve()
    {
        // The count is taken once, so recipes that request further scenes can't keep the loop
        // going forever. The queue is checked as well, because a recipe that loads a scene alone
        // empties it through DropWaiting.
        for (var left = requests.Count; left > 0 && requests.Count > 0; left--)
        {
            var request = requests.Dequeue();
            try
            {
                if (request.Scene != null) Close(request.Scene, request.Done);
                else Build(request);
            }
            catch (Exception e)
            {
                request.Done.TrySetException(e);
            }
        }
    }

    /// <summary>Reports the scenes whose Starts have run.</summary>
    public void ReportLoaded()
    {
        if (started.Count == 0) return;
        // Copied and cleared first, because completing a task may run the code that awaits it on
        // the spot.
        var ready = started.ToArray();
        started.Clear();
        foreach (var (scene, done) in ready)
        {
            scene.IsLoaded = true;
            done.TrySetResult(scene);
        }
    }

    Task<Scene> Ask(Request request)
    {
        requests.Enqueue(request);
        return request.Done.Task;
    }

    void Build(Request request)
    {
        if (request.Alone) CloseAll();
        var scene = new Scene(request.Recipe!.Name) { IsBuilding = true };
        Open.Add(scene);
        try
        {
            request.Recipe.Build(scene);
        }
        catch
        {
            Destroy(scene);
            throw;
        }
        scene.IsBuilding = false;
        scene.WakeAll();
        started.Add((scene, request.Done));
    }

    void Close(Scene scene, TaskCompletionSource<Scene> done)
    {
        Destroy(scene);
        objects.BuryTheDead();
        done.TrySetResult(scene);
    }

    void CloseAll()
    {
        foreach (var scene in Open.ToArray()) Destroy(scene);
        objects.BuryTheDead();
        // These scenes were built but are destroyed before they could be reported as loaded.
        foreach (var (_, done) in started) done.TrySetCanceled();
        started.Clear();
        // Otherwise, what the last run drew would stay in memory alongside what the next one draws.
        SKGraphics.PurgeAllCaches();
    }

    void Destroy(Scene scene)
    {
        // A scene that isn't open, such as Kept or one closed before, is left alone, yet its
        // unload still completes.
        if (!Open.Remove(scene)) return;
        scene.IsUnloaded = true;
        foreach (var root in scene.Roots.ToArray()) root.Destroy();
    }

    /// <summary>
    /// Cancels waiting unloads too, not only loads.
    /// </summary>
    void DropWaiting()
    {
        while (requests.TryDequeue(out var request)) request.Done.TrySetCanceled();
    }

    sealed record Request(SceneRecipe? Recipe, Scene? Scene, bool Alone)
    {
        public TaskCompletionSource<Scene> Done { get; } = new();
    }
}
