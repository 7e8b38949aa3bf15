using Kiln;

namespace Vesk.Tests;

/// <summary>Single managers of the game, without the rest of it.</summary>
public abstract class ManagerTest : UiTest
{
    protected T Begin<T>() where T : SystemInBehaver<T>
    {
        Scene.AddManager<T>();
        Step();
        return SystemInBehaver<T>.Instance!;
    }
}
