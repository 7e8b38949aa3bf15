namespace Vesk.Home;

/// <summary>What there is to read and to receive before the first step on the map.</summary>
sealed class NoticesScene : SceneRecipe
{
    public override string Name => SceneNames.Notices;

    public override void Build(Scene scene) => Build(scene, stage =>
    [
        stage.Actor.Add(new New_LoginBonusController { Stage = stage }),
        stage.Actor.Add(new PopupEventNotice { Stage = stage }),
        stage.Actor.Add(new MapUiAwardController { Stage = stage })
    ]);

    public static void Build(Scene scene, Func<DialogStage, INotice[]> notices)
    {
        var stage = DialogStage.Build("Notices", CanvasOrder.FrontUi + 500);
        // Between two notices nothing on the map can be pressed.
        Ui.Picture(null, takesTouches: true).On(stage).Fill();
        scene.Add(stage.Actor);
        scene.Add(new Actor(nameof(NoticesController))).Add(new NoticesController { Stage = stage, Notices = notices(stage) });
    }
}

/// <summary>New awards alone, since missions can bring some.</summary>
sealed class NewAwardsScene : SceneRecipe
{
    public override string Name => SceneNames.NewAwards;

    public override void Build(Scene scene) => NoticesScene.Build(scene, stage => [stage.Actor.Add(new MapUiAwardController { Stage = stage })]);
}
