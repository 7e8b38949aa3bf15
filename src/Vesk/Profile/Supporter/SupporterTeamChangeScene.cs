namespace Vesk.Profile;

/// <summary>Lets users who have changed their mind about their club find another one.</summary>
sealed class SupporterTeamChangeScene : SceneRecipe
{
    public override string Name => SceneNames.SupporterTeamChange;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas(Name, CanvasOrder.Menu, fillsScreen: true);
        var picker = SupporterTeamPicker.Build(canLeave: true, GameText.GetText("Label_Tutorial_SupporterTitle")).On(canvas);
        scene.Add(canvas.Actor);
        scene.Add(new Actor(nameof(SupporterTeamChangeController))).Add(new SupporterTeamChangeController { Picker = picker });
    }
}
