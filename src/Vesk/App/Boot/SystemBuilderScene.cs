using Kiln;

namespace Vesk.App;

/// <summary>The root scene. A run of the game begins here.</summary>
public sealed class SystemBuilderScene : SceneRecipe
{
    public override string Name => SystemBuilder.SceneName;

    public override void Build(Scene scene)
    {
        GameRun.Reset();
        scene.Add(new Actor("SystemBuilder")).Add(new SystemBuilder());
    }
}
