/*
 * Checks the films that RoundFilm.Compose makes of a round, and how DuelFilm plays them. Three
 * tests only compose and compare the keys of the scenes. The others go through Film, which
 * composes and loads a film that is then played with the actors of DemoTest. Side builds one half
 * of a round, and the same half serves both sides. Now turns the key on the main channel into an
 * index in the film, or -1 if the film has no such scene.
 */
using Vesk.Content.Cutscenes;
using Vesk.Contract;
using Vesk.Cutscene;
using Vesk.Duel;
using Vesk.Town;

namespace Vesk.Tests.Cutscene;

/// <summary>What is shown of a round, whatever happened in it.</summary>
public sealed class RoundFilmTests : DemoTest
{
    /// <summary>
    /// The added tackle names a motion that CutsceneBook lacks. Compose must replace it with a
    /// scene that exists, or the first test lists it as a gap.
    /// </summary>
    static readonly MD_SpecialSkillBaseMaster[] skills =
    [
        .. GameData.Installed.Read<MD_SpecialSkillBaseMaster[]>("master/specialSkillBase.json"),
        // The server may know skills whose films are newer than the game.
        new() { SkillType = SPECIAL_SKILL_TYPE.Tackle, Resource = new() { Motion = "DemoSkill_Unheard" } }
    ];

    [Fact]
    public void Each_round_has_a_film_of_scenes_that_exist()
    {
        // Gaps are gathered, so that one run names them all. Enum.GetValues repeats a value that
        // has two names, hence the Distinct on colours. A null skill stands for a side without
        // one.
        var gaps = new List<string>();
        foreach (var outcome in Enum.GetValues<RoundOutcome>())
            foreach (var attacks in (bool[])[true, false])
                foreach (var color in Enum.GetValues<POWER_TYPE>().Distinct())
                    for (var level = 0; level <= 5; level++)
                        foreach (var skill in (MD_SpecialSkillBaseMaster?[])[null, .. skills])
                        {
                            var side = Side(color, level, skill);
                            var film = RoundFilm.Compose(new(side, side) { IsUserAttacking = attacks, Outcome = outcome }, new(level));
                            if (film.Count < 3 || film.Any(step => !CutsceneBook.Has(step.demoKey))) gaps.Add($"{outcome}, {color} {level}, {skill?.SkillType}: {string.Join(' ', film.Select(step => step.demoKey))}");
                            // A missed shot can be tried again, so the scenes before and during
                            // the retry, whose keys are derived from this film, must exist as
                            // well.
                            if (outcome == RoundOutcome.Missed && !(CutsceneBook.Has(RoundFilm.PreRetryKey(film)) && CutsceneBook.Has(RoundFilm.RetryKey(film, attacks)))) gaps.Add($"After {film[^1].demoKey}");
                        }
        Assert.Empty(gaps.Distinct());
    }

    /// <summary>
    /// Each row lists how the keys begin, in order. In the Shoot row hasFired is false, and the
    /// skill is expected in the film all the same.
    /// </summary>
    [Theory]
    [InlineData(SPECIAL_SKILL_TYPE.Dribble, true, true, "DemoSkill_Dribble DemoShoot_SPDefault DemoGoalIn DemoCelebration")]
    [InlineData(SPECIAL_SKILL_TYPE.Shoot, true, false, "DemoTussle_Off DemoSkill_Shoot DemoGoal_ DemoCelebration")]
    // A pass flies towards the goal: nobody shoots after it.
    [InlineData(SPECIAL_SKILL_TYPE.Pass, true, true, "DemoTussle_Off DemoSkill_Pass DemoGoalIn DemoCelebration")]
    [InlineData(SPECIAL_SKILL_TYPE.Tackle, false, true, "DemoSkill_Tackle DemoShoot_SPDefault DemoGoalIn DemoCelebration")]
    [InlineData(SPECIAL_SKILL_TYPE.Keeper, false, true, "DemoSkill_Keeper DemoShoot_SPDefault DemoGoalIn DemoCelebration")]
    public void A_skill_has_its_place_in_the_film(SPECIAL_SKILL_TYPE type, bool isAttacking, bool hasFired, string scenes)
    {
        var side = Side(POWER_TYPE.Red, 5, skills.First(skill => skill.SkillType == type)) with { HasFired = hasFired };
        var film = RoundFilm.Compose(new(side, side) { IsUserAttacking = isAttacking, Outcome = RoundOutcome.Won }, new(1));
        // Each key is cut to the length of the expected beginning: DemoCelebration_02 becomes
        // DemoCelebration, its first 15 characters. Math.Min keeps a shorter key from being cut
        // beyond its end.
        Assert.Equal(scenes.Split(' '), film.Zip(scenes.Split(' '), (step, beginning) => step.demoKey[..Math.Min(beginning.Length, step.demoKey.Length)]));
        // Zip stops at the shorter list, so a fifth scene would go unnoticed above.
        Assert.Equal(4, film.Count);
    }

    [Fact]
    public void The_same_throw_is_never_told_twice_in_the_same_way()
    {
        var side = Side(POWER_TYPE.Red, 4, null);
        // Twelve films are composed from equal arguments and make eleven neighbouring pairs.
        // Scenes at the same place in neighbours must differ in key or Opening; the first and
        // third film may be alike.
        var films = Enumerable.Range(0, 12).Select(_ => RoundFilm.Compose(new(side, side) { IsUserAttacking = true, Outcome = RoundOutcome.Won }, new(1))).ToArray();
        foreach (var (before, after) in films.Zip(films.Skip(1)))
            Assert.All(before.Zip(after), scene => Assert.NotEqual((scene.First.demoKey, scene.First.Opening), (scene.Second.demoKey, scene.Second.Opening)));
    }

    [Fact]
    public void The_winner_runs_towards_the_goal_that_he_attacks()
    {
        // The opponent defends, wins the ball, and goes to -z.
        var cast = new DuelCast(User, Opponent) { Ball = Ball, IsUserAttacking = true };
        var film = Film(cast, RoundOutcome.Lost);
        var playing = film.Play();
        // The wait also ends when the film does. The check that follows therefore proves that the
        // ball really passed -25 and that the film did not simply run out.
        StepUntil(() => Ball.Transform.Position.Z < -25 || playing.IsCompleted);
        Assert.False(playing.IsCompleted);
        StepUntil(() => playing.IsCompleted);
        // Nothing else has begun: the joy is still seen.
        Step(20);
        // The last scene stays on its channel after the film's task has completed. Only the
        // opponent, who won, is seen in it.
        Assert.Equal((false, true, film.Steps[^1].demoKey), (User.Actor.ActiveSelf, Opponent.Actor.ActiveSelf, Demos.KeyOf(DemoManager.MainDemoChannel)));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(0, 2), InlineData(1, 1)]
    public void One_tap_at_any_moment_leads_to_the_last_scenes_which_are_always_seen(int tapsIn, int kept)
    {
        var film = Film(new(User, Opponent) { Ball = Ball }, RoundOutcome.Won, kept);
        var tap = DuelUIRecipe.Tap(Canvas);
        // A finger that still rests on the screen after the throw skips nothing.
        Finger.Press(Canvas);
        tap.SetScreenTap(film.Skip);
        // When the last scenes begin, ClearScreenTap takes the tap away, which also hides the
        // prompt. A later tap then has nothing to call.
        var playing = film.Play(lastScenes: tap.ClearScreenTap);
        Finger.Release();
        Assert.Equal((0, true), (Now(film), tap.Prompt.ActiveSelf));
        StepUntil(() => Now(film) == tapsIn);
        // The second tap of a hurried finger comes too late.
        for (var taps = 0; taps < 2; taps++)
        {
            Finger.Click(Canvas);
            // The tap jumps to the first scene that is kept. In a film of four, kept 2 leads to
            // index 2 and kept 1 to index 3. The second click must leave the index as it is.
            Assert.Equal((film.Steps.Count - kept, false, false), (Now(film), tap.Prompt.ActiveSelf, playing.IsCompleted));
        }
    }

    [Fact]
    public void A_film_that_was_skipped_once_can_still_be_stopped()
    {
        var film = Film(new(User, Opponent) { Ball = Ball }, RoundOutcome.Won);
        var playing = film.Play();
        Step(40);
        film.Skip();
        // The skip has already moved the film on by itself. Stop must still end its task at once,
        // and leave no key on the channel.
        Demos.Stop();
        Assert.True(playing.IsCompleted);
        Assert.Null(Demos.KeyOf(DemoManager.MainDemoChannel));
    }

    /// <summary>The number of the scene that is shown.</summary>
    int Now(DuelFilm film) => film.Steps.Select(step => step.demoKey).ToList().IndexOf(Demos.KeyOf(DemoManager.MainDemoChannel) ?? "");

    /// <summary>
    /// Returns only when the film is loaded, so that Play can show the first scene without waiting.
    /// A skip cannot pass over the last scenes that kept counts.
    /// </summary>
    DuelFilm Film(DuelCast cast, RoundOutcome outcome, int kept = 2)
    {
        var side = Side(POWER_TYPE.Red, 4, null);
        var film = new DuelFilm(Demos, cast, RoundFilm.Compose(new(side, side) { IsUserAttacking = cast.IsUserAttacking, Outcome = outcome }, new(1))) { Kept = kept };
        var loading = film.Load();
        StepUntil(() => loading.IsCompleted);
        return film;
    }

    /// <summary>
    /// The same skill fills all three places of SpecialParameter, and the last argument is true
    /// only if there is one. Tests that need another answer change HasFired afterwards.
    /// </summary>
    static RoundSide Side(POWER_TYPE color, int level, MD_SpecialSkillBaseMaster? skill) =>
        new(new() { EnergyParameter = new(1000, 1, 1, 1), SpecialParameter = new(skill, skill, skill), Dominant = DOMINANT_ID.Both }, color, level, skill != null);
}
