using Kiln;

namespace Vesk.Tests;

/// <summary>Single managers of the game, without the rest of it.</summary>
public abstract class ManagerTest : UiTest
{
    /// <summary>Makes a manager as the game does.</summary>
    protected T Begin<T>() where T : SystemInBehaver<T>
    {
        var recipe = typeof(ManagerRecipe).Assembly.GetTypes().Single(type => type.BaseType == typeof(ManagerRecipe<T>));
        Scene.Add(((ManagerRecipe)Activator.CreateInstance(recipe)!).BuildRegistrar());
        Step();
        return SystemInBehaver<T>.Instance!;
    }
}
