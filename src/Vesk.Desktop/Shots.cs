using Kiln;

namespace Vesk.Desktop;

/// <summary>Takes pictures of scenes that can be shown by themselves.</summary>
sealed class Shots(Launch launch, string folder)
{
    /// <summary>Without names, all of them. The result is the program's exit code.</summary>
    public int Take(IReadOnlyList<string> names)
    {
        Directory.CreateDirectory(folder);
        var known = Scenes.Showcases.ToArray();
        var missing = names.Where(name => known.All(scene => scene.Name != name)).ToArray();
        foreach (var name in missing) Console.Error.WriteLine($"There is no scene \"{name}\" that can be shown. Known: {string.Join(", ", known.Select(scene => scene.Name))}");
        if (known.Length == 0) Console.WriteLine("No scene can be shown by itself yet.");
        foreach (var scene in known.Where(scene => names.Count == 0 || names.Contains(scene.Name))) Take(scene);
        return missing.Length == 0 ? 0 : 1;
    }

    void Take(Showcase scene)
    {
        var loading = Scenes.LoadAlone(scene.Name);
        launch.Window.RunFrame();
        if (loading.Exception is { } failure)
        {
            Log.Error(failure.GetBaseException(), $"The scene {scene.Name} could not be built");
            return;
        }
        for (var end = Time.UnscaledNow + scene.Seconds; Time.UnscaledNow < end;) launch.Window.RunFrame();
        var path = Path.Combine(folder, scene.Name + ".png");
        File.WriteAllBytes(path, Screen.Capture()!.ToPng());
        Console.WriteLine(path);
    }
}
