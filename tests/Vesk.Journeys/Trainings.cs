/*
 * Learns a special skill and a position in the nearest stadium and checks that both can be used
 * afterwards. Both journeys begin with EnterSchool, which raises the stadium's level and opens the
 * training page. Then each repeats its exercise until the game itself says that the thing is
 * learned, with a limit on the rounds so that a journey without progress fails. Skills are trained
 * in a duel that is sat out, positions in a game of six passes that PlayPasses touches in time.
 */
using Kiln;
using Vesk.Api;
using Vesk.Content;
using Vesk.Desktop;
using Vesk.Duel;
using Vesk.Stadium;
using Vesk.Team;

namespace Vesk.Journeys;

/// <summary>What a stadium teaches: from its menu through the exercise to what can be done with it afterwards.</summary>
public sealed class Trainings : Journey
{
    protected override bool IsDeveloper => true;

    static StadiumMenuController Visit => Scenes.First<StadiumMenuController>()!;

    [Fact]
    public void A_skill_is_trained_until_it_is_learned_and_can_be_played_with()
    {
        Play(async () =>
        {
            await EnterSchool();
            await Press("Special skills");
            var name = "";
            // The name is empty in the first round, so IsLearned is not asked before a skill has
            // been chosen. Rounds 1 to 5 may train, and a sixth one fails.
            for (var round = 1; name.Length == 0 || !IsLearned(name); round++)
            {
                Assert.True(round < 6, "The skill is never learned.");
                Assert.True(await Visitor.Waits(() => Scenes.First<SpecialSkillAcquireController>() is { Errand.IsBusy: false, Tabs: not null }), "There is no list.");
                await Visitor.Rests(0.5);
                Keep("Skills");
                // Takes the first skill still being learned, and only from the list's own scene,
                // since Scenes.All looks through other loaded scenes too. The name is kept for all
                // later rounds.
                if (name.Length == 0) name = Scenes.All<SkillObject>().First(cell => cell.State == SkillState.Learning && cell.Actor.Scene!.Name == SceneNames.SpecialSkillAcquire).SkillNameText.Text;
                else if (IsLearned(name)) break;
                // Reached only if the skill isn't learned yet. Right after an exercise the list
                // may not be loaded and the loop's condition says no, so the question is put again
                // above, once the list is there.
                await Press(name);
                await See("Start training");
                await Press("Start training");
                Assert.True(await Visitor.Waits(() => Scenes.First<DuelSystem>() != null), "No exercise begins.");
                await SitOut("Exercise");
            }
            await PressIcon("close");
            Assert.True(await Visitor.Waits(() => !Visit.Errand.IsBusy), "The stadium doesn't come back.");

            KilnSceneManager.Instance.LoadScene(SceneNames.SpecialSkillSetting);
            await See(name);
            // Empty columns give null and are dropped by OfType, so exactly one skill may be set,
            // and it must be this one. Nothing in the journey sets it by hand: learning it was
            // enough.
            Assert.Equal([name], Scenes.First<SpecialSkillSettingController>()!.Columns.Select(column => column.Equipped?.BaseMaster.Names.ToLString()).OfType<string>());
            Keep("Set");
            await IsFree();
        });
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void A_position_is_learned_by_being_there_in_time()
    {
        Play(async () =>
        {
            await EnterSchool();
            // A note for each training.
            foreach (var note in new[] { 10011, 10012, 10013 }) await ZRConnectionManager.Instance!.TestSetUserItem(ZRConnectionManager.Instance.GetUserKey(), note, 8);
            await Press("Positions");
            Assert.True(await Visitor.Waits(() => Scenes.First<PositionAcquireCtr>() is { Errand.IsBusy: false }), "There is no board.");
            await Visitor.Rests(0.5);
            Keep("Board");
            var board = Scenes.First<PositionAcquireCtr>()!;
            // The same icon is watched through all rounds. Its state is read anew each time and
            // leaves Active once the position is learned.
            var open = board.Icons.First(icon => icon.State == PositionIcon.Status.Active);
            for (var round = 1; open.State == PositionIcon.Status.Active; round++)
            {
                // At most seven trainings, so the 8 notes given of each kind last to the end.
                Assert.True(round < 8, "The position is never learned.");
                await Visitor.Touches(open.Rect.ScreenCenter());
                await See("Start training");
                await Press("Start training");
                await PlayPasses(board.Exercise);
                await Press("Close");
                await Visitor.Rests(1.5);
                // Only the round that completes the position brings a second dialog. In the others
                // the board is already idle or has nothing to close, and this is passed over.
                if (board.Errand.IsBusy && Visitor.CanPress("Close"))
                {
                    Keep("Learned");
                    await Press("Close");
                }
                Assert.True(await Visitor.Waits(() => !board.Errand.IsBusy), "The board doesn't come back.");
                await Visitor.Rests(0.5);
                Keep("After");
            }

            await Visitor.Touches(open.Rect.ScreenCenter());
            await Press("Yes");
            // Touching a learned position and answering "Yes" is what turns it into one that is
            // played; learning alone does not.
            Assert.True(await Visitor.Waits(() => open.State == PositionIcon.Status.Played), "What was learned can't be played.");
            await Visitor.Rests();
            Keep("Played");
            await IsFree();
        });
        Assert.Empty(TakeErrors());
    }

    /// <summary>With a steady hand.</summary>
    async Task PlayPasses(TrainingMiniGame exercise)
    {
        for (var pass = 0; pass < 6; pass++)
        {
            // A small share means that a new ball has just set out. Without that condition, a ball
            // near its end could be taken for the next one.
            Assert.True(await Visitor.Waits(() => exercise.Field.Disc.Actor.ActiveSelf && exercise.Field.Share < 0.5f), "No ball comes.");
            if (pass == 2)
            {
                // The third pass is the one kept in pictures, once on its way and once after the
                // touch.
                await Visitor.Waits(() => exercise.Field.Share > 0.6f);
                Keep("Pass");
            }
            // Share grows while the ball is under way, and the touch waits for the last twentieth,
            // close to the moment of arrival.
            await Visitor.Waits(() => exercise.Field.Share >= 0.95f);
            await Visitor.Touches(exercise.Field.Disc.Rect.ScreenCenter());
            await Visitor.Rests(0.2);
            if (pass == 2) Keep("Grade");
            // The disc has to disappear before the next round looks for one, or the same ball
            // would be counted twice.
            await Visitor.Waits(() => !exercise.Field.Disc.Actor.ActiveSelf);
        }
        await Visitor.Rests(6);
        Keep("Result");
    }

    /// <summary>
    /// Without the list's scene the chain gives null, and null == true is false: a skill counts as
    /// not learned as long as the list isn't there to say so.
    /// </summary>
    static bool IsLearned(string name) =>
        Scenes.First<SpecialSkillAcquireController>()?.Columns.Any(column => column.Skills.Any(skill => skill.IsLearned && skill.BaseMaster.Names.ToLString() == name)) == true;

    /// <summary>Into the nearest stadium, which teaches everything.</summary>
    async Task EnterSchool()
    {
        await JoinIn();
        await Gate.Enter(Visitor);
        Assert.True(await Visitor.Waits(() => Scenes.First<StadiumMenuController>() is { IsInitialized: true }), "There is no stadium.");
        // The stadium's key is asked for only when the menu is ready. The level is raised before
        // "Training" is pressed, so that page already opens with it.
        await ZRConnectionManager.Instance!.TestSetStadiumLevel(WorldManager.GetCurrentStadiumInfo().StadiumKey, 30);
        await See("Check-in bonus");
        await Press("Close");
        await Press("Training");
        await Visitor.Rests(4);
        Keep("Training");
    }
}
