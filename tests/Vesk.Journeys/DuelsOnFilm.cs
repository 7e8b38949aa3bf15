/*
 * Records whole duels with chosen results, for somebody to look at afterwards. A test opens a
 * scene, starts the duel and hands Watch to Record; Watch lets a Hand play while it tells the
 * duel's Debug object how the round shall end. It returns when no duel has been there for a while,
 * which ends the recording. The tests are skipped unless FILMS is set.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Duel;
using Vesk.Tests.Duel;

namespace Vesk.Journeys;

/// <summary>Whole duels frame by frame, from the loading to the way back: FILMS=1 dotnet test … --filter DuelsOnFilm</summary>
public sealed class DuelsOnFilm : Journey
{
    protected override bool IsDeveloper => true;

    static DuelSystem? Duel => Scenes.First<DuelSystem>();

    /// <param name="results">How the rounds end, one after another; the last one for all that follow.</param>
    [WithFilms]
    [InlineData(SceneNames.DuelPreparing, "Won"), InlineData(SceneNames.DuelPreparing, "Lost Won"), InlineData(SceneNames.ChallengerBattleMenu, "Won Lost Won"), InlineData(SceneNames.DuelTraining, "")]
    public void A_director_would_cut_nothing(string scene, string results)
    {
        Play(async () =>
        {
            await JoinIn();
            KilnSceneManager.Instance.LoadScene(scene);
            // The scene without results goes to its duel directly and has no menu for choosing
            // items.
            if (results.Length > 0)
            {
                await See("Choose items");
                await Press("Start duel");
            }
            Assert.True(await Visitor.Waits(() => Duel != null), "No duel begins.");
            // Splitting an empty text still gives one entry, an empty one. The queue is therefore
            // never empty, and as that entry isn't "Lost", the rounds are won.
            await Record($"{scene} {results}", () => Watch(new(results.Split(' '))));
        });
        Assert.Empty(TakeErrors());
    }

    /// <summary>A round that the user defends, won with the highest card.</summary>
    [WithFilms]
    [InlineData(SPECIAL_SKILL_TYPE.Keeper, POSITION_ID.GK)]
    public void Who_defends_shows_his_skill(SPECIAL_SKILL_TYPE skill, POSITION_ID position)
    {
        Play(async () =>
        {
            await JoinIn();
            KilnSceneManager.Instance.LoadScene(SceneNames.DuelPreparing);
            await See("Choose items");
            // The first member gets the position and the wanted skill in all three places. This
            // has to happen before the duel is started with this team.
            var (user, shown) = (WorldManager.DuelInformation.MyTeamData.Members[0], MasterDataManager.Instance!.SpecialSkillBaseMasterList.First(known => known.SkillType == skill));
            (user.Position, user.SpecialParameter) = (position, new(shown, shown, shown));
            await Press("Start duel");
            Assert.True(await Visitor.Waits(() => Duel != null), "No duel begins.");
            Duel!.Debug!.PlaySide = GAME_OFFENSIVE_MODE.Deffence;
            await Record($"Skill {skill}", () => Watch(new(["Won"]), cards => cards.UseItem(cards.At(0)!.Type, 4)));
        });
        Assert.Empty(TakeErrors());
    }

    /// <param name="help">At the start of each round.</param>
    async Task Watch(Queue<string> results, Action<EnergyController>? help = null)
    {
        // The loop below ends after 150 turns in a row without a duel. One turn with a duel sets
        // the count back to 0, so a short gap between scenes doesn't end the film.
        var (hand, wasPlaying) = (new Hand(Temper.Calm), false);
        // Another scene may lie between a menu and its duel.
        for (var without = 0; without < 150; without = Duel == null ? without + 1 : 0)
        {
            if (Duel is { Debug: { } judge, Cards.IsPlaying: var isPlaying })
            {
                // The judge's own text would otherwise be seen in the film.
                judge.Text.Actor.ActiveSelf = false;
                // Chosen once a round, when the cards become playable. "Lost Won" loses the first
                // round and wins the second; the last entry is looked at but not taken out, so it
                // holds for later rounds.
                if (isPlaying && !wasPlaying) judge.DuelResult = (results.Count > 1 ? results.Dequeue() : results.Peek()) == "Lost" ? GAME_RESULT_STATUS.Lose : GAME_RESULT_STATUS.Win;
                // Asked on each turn, but the help stops as soon as the first card is no longer at
                // level 1.
                if (isPlaying && help != null && Duel.Cards.At(0) is { Level: 1 }) help(Duel.Cards);
                wasPlaying = isPlaying;
            }
            hand.Act();
            await Visitor.Rests(0.01);
        }
    }

    sealed class WithFilmsAttribute : TheoryAttribute
    {
        public WithFilmsAttribute()
        {
            if (Environment.GetEnvironmentVariable("FILMS") == null) Skip = "Set FILMS=1 to film.";
        }
    }
}
