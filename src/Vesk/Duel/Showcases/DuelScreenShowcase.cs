/*
 * Opens the real scenes shown after a duel on their own, filled with a sample duel. Build lets the
 * wrapped recipe fill the scene and adds an Asker to it. When the menu starts, the Asker first
 * runs the begin action, which sets up the sample, and then puts the scene's question. The classes
 * below it just pick a name, a recipe, a sample and sometimes another test for when the picture is
 * due. DuelScreens.Prepared refers to several of them by these names, so a renamed one has to be
 * changed there too.
 */
namespace Vesk.Duel;

/// <summary>One of the screens after a duel, opened as in a duel: <c>./shots</c> shows it over the map, see <see cref="DuelScreens"/>.</summary>
/// <param name="hasShownAll">Whether it is time for the picture; by default, when the screen waits for the user.</param>
abstract class DuelScreenShowcase(string name, SceneRecipe screen, Action begin, Func<bool>? hasShownAll = null) : SceneRecipe
{
    /// <summary>Whether everything has been shown.</summary>
    public static bool HasShownAll => Scenes.All<Asker>().All(static asker => asker.HasShownAll());

    public sealed override string Name => name;

    public sealed override void Build(Scene scene)
    {
        screen.Build(scene);
        // The default test looks at the ResultScreens that are open at the moment it is called. It
        // is also true when there are none, so a screen built without one needs its own test.
        scene.Add(new Actor(nameof(Asker))).Add(new Asker { Begin = begin, HasShownAll = hasShownAll ?? (static () => Scenes.All<ResultScreen>().All(static page => page.IsWaiting)) });
    }

    sealed class Asker : BaseSceneController
    {
        public required Action Begin { get; init; }
        public required Func<bool> HasShownAll { get; init; }

        protected override void OnMenuStart()
        {
            Begin();
            // Begin has to come first, as the question is about the duel it sets up. First throws
            // if the recipe has put no IQuestion<bool> into the scene.
            Run(Actor.Scene!.All<IQuestion<bool>>().First().Ask);
        }
    }
}

sealed class ResultSingleShowcase() : DuelScreenShowcase("ResultSingle", new DuelPlayerGetBattleResultScene(), () => DuelSample.Begin(DuelMode.Single, 1, isWon: true));

sealed class ResultLostShowcase() : DuelScreenShowcase("ResultLost", new DuelPlayerGetBattleResultScene(), () => DuelSample.Begin(DuelMode.Single, 1, isWon: false));

sealed class LostRoundShowcase() : DuelScreenShowcase("LostRound", new DuelRetryScene(), () => DuelSample.Begin(DuelMode.Tutorial, 1, isWon: false));

sealed class ResultMatchesShowcase() : DuelScreenShowcase("ResultMatches", new DuelResultScene(), () => DuelSample.Begin(DuelMode.Challenge, 3, isWon: true));

sealed class NextMatchShowcase() : DuelScreenShowcase("NextMatch", new DuelGiveupScene(), () => DuelSample.Pause());

sealed class RewardLostShowcase() : DuelScreenShowcase("RewardLost", new PlayerGetBattleRewardScene(), () => DuelSample.Earn(DuelSample.Begin(DuelMode.Single, 1, isWon: false)));

sealed class RewardStreetShowcase() : DuelScreenShowcase("RewardStreet", new ChallengerBattleRewardScene(), () => DuelSample.Befriend(DuelSample.Begin(DuelMode.Challenge, 3, isWon: true)));

sealed class ResultMatchesLostShowcase() : DuelScreenShowcase("ResultMatchesLost", new DuelResultScene(), () => DuelSample.Begin(DuelMode.Practice, 3, isWon: false));

sealed class RewardShowcase() : DuelScreenShowcase("Reward", new PlayerGetBattleRewardScene(), () => DuelSample.Begin(DuelMode.Single, 1, isWon: true));

sealed class PlayerGetShowcase() : DuelScreenShowcase("PlayerGet", new DuelPlayerGetScene(), () => DuelSample.Join(DuelSample.Begin(DuelMode.Single, 1, isWon: true), hasAlbum: false));

/// <summary>
/// The picture is due while a face is enlarged beyond 1.1 times its size, not when the screen
/// waits.
/// </summary>
sealed class PlayerGetAlbumShowcase() : DuelScreenShowcase("PlayerGetAlbum", new DuelPlayerGetScene(), () => DuelSample.Join(DuelSample.Begin(DuelMode.Single, 1, isWon: true), hasAlbum: true),
    static () => Scenes.All<PlayerDirectoryFirendMold>().Any(static face => face.Transform.LocalScale.X > 1.1f));

/// <summary>
/// Due once a label starts with 1184 as Show formats it. If the sample's figures change, this
/// number has to follow, or the test stays false.
/// </summary>
sealed class TrainingResultShowcase() : DuelScreenShowcase("TrainingResult", new DuelTrainingResultScene(), DuelSample.Train, static () => Scenes.All<Label>().Any(static label => label.Text.StartsWith(1184.Show())));

/// <summary>
/// Due at once, whatever the screen has shown by then.
/// </summary>
sealed class SkillLearntShowcase() : DuelScreenShowcase("SkillLearnt", new DuelSkillAcquireScene(), DuelSample.Train, static () => true);
