/*
 * Gives the result pages a common structure, so that a concrete scene supplies only its name and a
 * function that creates its controller. Build makes the canvas with an empty page and a press
 * area, then hands both to that function, and the controller fills the page when it is asked. The
 * two reward scenes share one controller class and differ only in name.
 */
namespace Vesk.Duel;

/// <summary>Builds the scene of a <see cref="ResultScreen"/>.</summary>
abstract class ResultScene(string name, Func<Actor, SimplePressButtonPane, ResultScreen> controller) : SceneRecipe
{
    public sealed override string Name => name;

    public sealed override void Build(Scene scene)
    {
        var canvas = Ui.Canvas(name, CanvasOrder.Menu, fillsScreen: true);
        var page = Ui.Group("Page");
        page.SetParent(canvas.Actor);
        // Sits on the canvas rather than in the page, because ResultScreen.Ask destroys the page's
        // children before each showing and the press area has to outlast that.
        var screen = canvas.Actor.Add(new SimplePressButtonPane());
        canvas.Actor.Add(new KeyRole(KeyMeaning.Confirm));
        scene.Add(canvas.Actor);
        scene.Add(new Actor(name)).Add(controller(page, screen));
    }
}

sealed class DuelPlayerGetBattleResultScene() : ResultScene(DuelScreenNames.SingleResult, static (page, screen) => new PlayerGetBattleResultController { Page = page, Screen = screen });

sealed class DuelResultScene() : ResultScene(DuelScreenNames.Result, static (page, screen) => new DuelResultController { Page = page, Screen = screen });

sealed class PlayerGetBattleRewardScene() : ResultScene(DuelScreenNames.SingleReward, static (page, screen) => new BattleReward { Page = page, Screen = screen });

sealed class ChallengerBattleRewardScene() : ResultScene(DuelScreenNames.Reward, static (page, screen) => new BattleReward { Page = page, Screen = screen });

sealed class DuelPlayerGetScene() : ResultScene(DuelScreenNames.PlayerGet, static (page, screen) => new DuelPlayerGetController { Page = page, Screen = screen });

sealed class DuelTrainingResultScene() : ResultScene(DuelScreenNames.TrainingResult, static (page, screen) => new TrainingResultWindow { Page = page, Screen = screen });

sealed class DuelSkillAcquireScene() : ResultScene(DuelScreenNames.SkillAcquire, static (page, screen) => new SkillAcquireWindow { Page = page, Screen = screen });
