using System.Reflection;

namespace Kiln;

/// <summary>The open scenes. Loads and unloads are processed one after another, never inside the call that requests them.</summary>
public static class Scenes
{
    static readonly Dictionary<string, SceneRecipe> recipes = [];

    static SceneLoader Loader => KilnHost.Current.Scenes;

    /// <summary>The open scenes in the order of their loading. Kept actors belong to none of them.</summary>
    public static IReadOnlyList<Scene> Open => Loader.Open;

    /// <summary>Actors here live until the program ends or they are destroyed.</summary>
    public static Scene Kept => Loader.Kept;

    /// <summary>Registers all recipes in an assembly.</summary>
    public static void Learn(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            if (type is { IsAbstract: false } && type.IsSubclassOf(typeof(SceneRecipe)) && type.GetConstructor(Type.EmptyTypes) != null)
                Learn((SceneRecipe)Activator.CreateInstance(type)!);
    }

    public static void Learn(SceneRecipe recipe) => recipes[recipe.Name] = recipe;

    public static bool Knows(string name) => recipes.ContainsKey(name);

    /// <summary>The scenes that can be shown on their own.</summary>
    public static IEnumerable<Showcase> Showcases => recipes.Values.OfType<Showcase>().OrderBy(static recipe => recipe.Name, StringComparer.Ordinal);

    internal static SceneRecipe RecipeOf(string name) =>
        recipes.TryGetValue(name, out var recipe) ? recipe : throw new ArgumentException($"There is no scene \"{name}\".");

    /// <summary>Adds a scene to the open ones. It counts as loaded once the Starts of its objects have run.</summary>
    public static Task<Scene> Load(string name) => Loader.Load(name, alone: false);

    /// <summary>Completely destroys all open scenes and cancels pending loads, then loads this one.</summary>
    public static Task<Scene> LoadAlone(string name) => Loader.Load(name, alone: true);

    public static Task Unload(Scene scene) => Loader.Unload(scene);

    public static Scene? Find(string name) => Loader.Open.LastOrDefault(scene => scene.Name == name);

    public static bool IsLoaded(string name) => Find(name) is { IsLoaded: true };

    /// <summary>The first living component of a type in the open scenes or among the kept actors.</summary>
    public static T? First<T>(bool alsoInactive = false) where T : class
    {
        foreach (var scene in Loader.Open)
            if (scene.First<T>(alsoInactive) is { } found) return found;
        return Loader.Kept.First<T>(alsoInactive);
    }

    public static IEnumerable<T> All<T>(bool alsoInactive = false) where T : class =>
        Loader.Open.Append(Loader.Kept).ToArray().SelectMany(scene => scene.All<T>(alsoInactive));
}
