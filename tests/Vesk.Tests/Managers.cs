/*
 * Finds the one recipe derived directly from ManagerRecipe<T> by reflection and adds the registrar
 * it builds to the scene.
 */
using Kiln;

namespace Vesk.Tests;

static class Managers
{
    /// <summary>Makes a manager as the game does.</summary>
    public static void AddManager<T>(this Scene scene) where T : SystemInBehaver<T>
    {
        var recipe = typeof(ManagerRecipe).Assembly.GetTypes().Single(type => type.BaseType == typeof(ManagerRecipe<T>));
        scene.Add(((ManagerRecipe)Activator.CreateInstance(recipe)!).BuildRegistrar());
    }
}
