/*
 * Boots and reboots the whole game and checks what a new run shows and what an ended run leaves. A
 * run begins with ForceReboot, called directly or through the inherited Boot, and moves on only
 * while the test steps frames. Runs of one test follow each other on the same host, so whatever
 * outlives a run shows up in the next.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Start;

namespace Vesk.Tests;

public sealed class BootTests : GameTest
{
    [Fact]
    public void The_game_boots_to_the_title_and_reboots_without_leaving_anything_behind()
    {
        var earlier = new List<WeakReference>();
        var objects = 0;
        for (var run = 0; run < 11; run++)
        {
            Boot();
            Assert.Equal([SystemBuilder.SceneName, SystemInitersScene.SceneName, "Title"], Scenes.Open.Select(scene => scene.Name));
            Assert.Equal((0, false, 0f), (Locks, VuiUIManager.Instance!.ConnectingUI.IsOpen, VuiUIManager.Instance.FlickeringGuard.Alpha));
            Assert.Null(SystemBuilderBG.Instance);
            var count = Scenes.All<Component>(alsoInactive: true).Count();
            // The first run only sets the number. Later ones are compared with the run before, so
            // a component that survives a reboot fails here.
            if (run > 0) Assert.Equal(objects, count);
            objects = count;
            Note(earlier);
        }
        Assert.Empty(Errors);

        GC.Collect();
        GC.WaitForPendingFinalizers();
        // Objects that had to wait for their finalizers can only be collected now.
        GC.Collect();
        // Eleven managers were noted. Ten belong to ended runs and must be gone; the one of the
        // running game remains.
        Assert.Equal(1, earlier.Count(manager => manager.IsAlive));
    }

    [Fact]
    public void The_title_has_its_picture_from_its_first_frame()
    {
        for (var run = 0; run < 2; run++)
        {
            SystemBuilder.ForceReboot();
            // StepUntil looks at its condition before it steps, and on the second pass the old
            // title could still satisfy it.
            Step();
            StepUntil(() => Scenes.IsLoaded(SceneNames.Title));
            Assert.NotNull(Scenes.First<TitleController>()!.TitleMovie.Screen.Picture);
        }
    }

    static void Note(List<WeakReference> earlier) => earlier.Add(new(VuiUIManager.Instance));

    [Fact]
    public void What_the_old_run_waits_for_never_comes_even_in_the_moment_of_its_end()
    {
        Boot();
        var (answer, hasGoneOn) = (new TaskCompletionSource(), false);
        GameRun.Waits.Run(async () =>
        {
            await GameRun.Waits.Own(answer.Task);
            hasGoneOn = true;
        });
        SystemBuilder.ForceReboot();
        // The answer is posted after the reboot is asked for and before a frame passes, so it
        // falls between the two runs.
        MainThread.Post(answer.SetResult);
        AwaitTitle();
        Assert.False(hasGoneOn);
    }

    [Fact]
    public void A_new_language_holds_from_the_next_boot()
    {
        SystemSetting.SetSystemLangCodeForLangCode(LANG_CODE.DE);
        Boot();
        Assert.Equal("Hinweis", GameText.GetText("60"));
        SystemSetting.SetSystemLangCodeForLangCode(LANG_CODE.JA);
        Assert.Equal("Hinweis", GameText.GetText("60"));
        Boot();
        Assert.Equal("お知らせ", GameText.GetText("60"));
        Assert.Equal("はい", SystemText.GetText("Yes"));
        Assert.Equal("ja", Fonts.Language);
    }
}
