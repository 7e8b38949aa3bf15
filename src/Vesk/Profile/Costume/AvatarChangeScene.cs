namespace Vesk.Profile;

/// <summary>The user's figure in the locker, where everything that it may wear can be tried on.</summary>
sealed class AvatarChangeScene : SceneRecipe
{
    public override string Name => SceneNames.AvatarChange;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas(Name, CanvasOrder.Menu, fillsScreen: true);
        var panel = AvatarChangePanel.Build(AvatarParts.Costume).On(canvas);
        scene.Add(canvas.Actor);
        scene.Add(new Actor(nameof(AvatarChangeController))).Add(new AvatarChangeController { Panel = panel });
    }
}
