/*
 * Builds a scene of one actor that carries the DemoManager, under the manager's scene name.
 */
namespace Vesk.Cutscene;

sealed class RealTimeDemoScene : SceneRecipe
{
    public override string Name => DemoManager.SceneName;

    public override void Build(Scene scene) => scene.Add(new Actor(nameof(DemoManager))).Add(new DemoManager());
}
