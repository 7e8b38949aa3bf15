using Kiln;
using Vesk.Content;

namespace Vesk.Desktop;

/// <summary>What the window shows while everything else starts: the background that the start-up movie begins with.</summary>
sealed class FirstPicture : SceneRecipe
{
    public const string SceneName = "FirstPicture";

    public override string Name => SceneName;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas("Canvas", CanvasOrder.BackUi, fillsScreen: true);
        Ui.Picture(Draw.MenuFrame()).On(canvas).Fill();
        scene.Add(canvas.Actor);
    }
}
