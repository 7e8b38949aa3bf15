namespace Vesk.Team;

/// <summary>The special skills that the visited stadium teaches. It can be opened about the colour to show first.</summary>
sealed class SpecialSkillAcquireScene : SceneRecipe
{
    public override string Name => SceneNames.SpecialSkillAcquire;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Training_Title"));
        var stage = DialogStage.Build("Dialogs");
        scene.Add(menu.Canvas.Actor);
        scene.Add(stage.Actor);
        scene.Add(new Actor(nameof(SpecialSkillAcquireController))).Add(new SpecialSkillAcquireController { Menu = menu, Stage = stage });
    }
}
