using Kiln;

namespace Vesk.Tests;

/// <summary>Stands for a screen that a test doesn't need.</summary>
public sealed class Bare(string name) : SceneRecipe
{
    public override string Name => name;

    public override void Build(Scene scene)
    {
    }
}
