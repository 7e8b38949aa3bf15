/*
 * Resets the run before anything else is built, then puts a background just below the waiting
 * layer and adds the actor that receives both boot stages, the managers' and the game's.
 */
namespace Vesk.Start;

/// <summary>The root scene. A run of the game begins here.</summary>
public sealed class SystemBuilderScene : SceneRecipe
{
    public override string Name => SystemBuilder.SceneName;

    public override void Build(Scene scene)
    {
        GameRun.Reset();
        var background = Ui.Canvas(nameof(SystemBuilderBG), CanvasOrder.Waiting - 1, fillsScreen: true);
        Ui.Picture(Draw.MenuFrame()).On(background).Fill();
        background.Actor.Add(new SystemBuilderBG());
        scene.Add(background.Actor);
        scene.Add(new Actor(nameof(SystemBuilder))).Add(new SystemBuilder { Managers = new OBBSystemContext(), Game = new SystemContext() });
    }
}
