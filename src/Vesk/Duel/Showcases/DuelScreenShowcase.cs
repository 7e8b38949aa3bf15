namespace Vesk.Duel;

/// <summary>Shows one of the screens after a duel, alive, as the duel would ask it.</summary>
public abstract class DuelScreenShowcase(string name, SceneRecipe screen, Action begin) : Showcase
{
    public override string Name => name;

    public override double Seconds => 8;

    public override void Build(Scene scene)
    {
        GameContent.Open();
        begin();
        screen.Build(scene);
        if (scene.All<IQuestion<bool>>().FirstOrDefault() is Component question) question.Run(((IQuestion<bool>)question).Ask);
    }
}

public sealed class ResultSingleShowcase() : DuelScreenShowcase("ResultSingle", new DuelPlayerGetBattleResultScene(), () => DuelSample.Begin(DuelMode.Single, 1, isWon: true));

public sealed class ResultLostShowcase() : DuelScreenShowcase("ResultLost", new DuelPlayerGetBattleResultScene(), () => DuelSample.Begin(DuelMode.Single, 1, isWon: false));

public sealed class ResultMatchesShowcase() : DuelScreenShowcase("ResultMatches", new DuelResultScene(), () => DuelSample.Begin(DuelMode.Challenge, 3, isWon: true));

public sealed class RewardShowcase() : DuelScreenShowcase("Reward", new PlayerGetBattleRewardScene(), () => DuelSample.Begin(DuelMode.Single, 1, isWon: true));

public sealed class PlayerGetShowcase() : DuelScreenShowcase("PlayerGet", new DuelPlayerGetScene(), () => DuelSample.Begin(DuelMode.Single, 1, isWon: true));

public sealed class TrainingResultShowcase() : DuelScreenShowcase("TrainingResult", new DuelTrainingResultScene(), DuelSample.Train);
