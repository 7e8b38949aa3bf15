namespace Vesk.Map;

/// <summary>The town as a still picture, until it can be walked. All controls stand in <see cref="MapUIScene"/>.</summary>
sealed class MapScene : SceneRecipe
{
    public override string Name => SceneNames.Map;

    public override void Build(Scene scene)
    {
        var ground = Ui.Canvas("Ground", CanvasOrder.BackUi, fillsScreen: true);
        Ui.Picture(Draw.MenuFrame()).On(ground).Fill();
        var town = Ui.Canvas("Town", CanvasOrder.BackUi + 1);
        var picture = Ui.Picture(null).On(town).Fill();
        scene.Add(ground.Actor);
        scene.Add(town.Actor);
        scene.Add(new Actor(nameof(MapSceneController))).Add(new MapSceneController { Picture = picture });
    }
}
