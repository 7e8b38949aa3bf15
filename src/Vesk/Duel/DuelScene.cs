using Vesk.Cutscene;

namespace Vesk.Duel;

/// <summary>A single duel, a street battle or a practice game.</summary>
sealed class DuelScene : DuelSceneBase
{
    public override string Name => SceneNames.Duel;
}

sealed class DuelTrainingScene : DuelSceneBase
{
    public override string Name => SceneNames.DuelTraining;
    protected override bool IsTraining => true;
}

/// <summary>Loaded on top of the tutorial's own scene.</summary>
sealed class DuelTutorialScene : DuelSceneBase
{
    public override string Name => SceneNames.DuelTutorial;
    protected override bool IsTutorial => true;
}

abstract class DuelSceneBase : SceneRecipe
{
    const int Order = CanvasOrder.BackUi + 20;

    protected virtual bool IsTraining => false;
    protected virtual bool IsTutorial => false;

    public override void Build(Scene scene)
    {
        // Added first and so destroyed first: the end of the films then can't continue the duel.
        var root = new Actor(nameof(DuelSystem));
        scene.Add(root);
        var field = new Actor("Field");
        var eye = new Actor("Eye");
        var camera = eye.Add(new Camera());
        var demos = new Actor(nameof(DemoManager));
        scene.Add(field);
        scene.Add(eye);
        scene.Add(demos);
        var ui = DuelUIRecipe.Build(scene);
        // Wider than a phone, because the glow of the outer cards reaches beyond that.
        var table = Ui.Canvas("Table", Order, fillsScreen: true);
        var front = Ui.Canvas("Front", Order + 1, fillsScreen: true);
        scene.Add(table.Actor);
        scene.Add(front.Actor);
        root.Add(new DuelSystem
        {
            Field = field.Add(new DuelField { Camera = camera, Demos = demos.Add(new DemoManager()) }),
            Rings = DuelRings.Build(root),
            UI = ui,
            Cards = TableRecipe.Build(table, ui.Timer),
            Table = table.Actor,
            Comparison = DuelUIRecipe.Comparison(front),
            Tap = DuelUIRecipe.Tap(front),
            Questions = root.Add(new DuelQuestions()),
            Training = IsTraining ? TrainingBoardRecipe.Build(front) : null,
            Lessons = IsTutorial ? TutorialBoardRecipe.Build(scene, table) : null,
            Debug = SystemSetting.IsDeveloper ? DuelUIRecipe.Debug(front) : null,
            Canvas = front
        });
    }
}
