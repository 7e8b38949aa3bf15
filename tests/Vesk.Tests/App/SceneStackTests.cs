/*
 * Opens, replaces and closes screens through KilnSceneManager and checks which stay, in which
 * order the callbacks run and that no lock is left. The constructor teaches the game two nearly
 * empty screens, Shop and Option, and boots to the title. Open loads one of them with callbacks
 * that write to the told list, and Screens gives the names that are then open. Loads need frames
 * to finish, so the tests step between a call and its check.
 */
using Kiln;
using Vesk.Api;

namespace Vesk.Tests;

public sealed class SceneStackTests : GameTest
{
    readonly List<string> told = [];

    public SceneStackTests()
    {
        foreach (var name in new[] { "Shop", "Option" }) Scenes.Learn(new Screen(name));
        Boot();
    }

    static KilnSceneManager Stack => KilnSceneManager.Instance;

    /// <summary>
    /// Leaves out the two system scenes, which are open before the title.
    /// </summary>
    static IEnumerable<string> Screens => Scenes.Open.Select(scene => scene.Name).Skip(2);

    void Open(string name, bool isAdditive = true)
    {
        // The callback for closed is passed before the one for closing, though they run the other
        // way round.
        Stack.LoadScene(name, () => told.Add("start"), () => told.Add("loaded"), () => told.Add("closed"), () => told.Add("closing"), isAdditive);
        Step(20);
    }

    [Fact]
    public void A_screen_closes_its_own_scene_once_whatever_is_newer()
    {
        Open("Shop");
        Open("Option");
        var shop = Scenes.Find("Shop")!.All<Controller>().Single();
        shop.RemoveScene();
        // The second call must change nothing, so closing and closed are told only once.
        shop.RemoveScene();
        Step(5);
        Assert.Equal(["Title", "Option"], Screens);
        Assert.Equal(["start", "loaded", "start", "loaded", "closing", "closed"], told);
        Assert.Equal(0, Locks);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_screen_may_close_itself_while_another_one_takes_the_place_of_all()
    {
        // Shop asks for the end of Option at the moment when the title is already replacing both,
        // so Option is closed from two sides.
        Stack.LoadScene("Shop", onSceneUnloadStart: () => Stack.UnloadScene("Option").Forget());
        Step(20);
        Open("Option");
        Stack.LoadScene(SceneNames.Title, isAdditive: false);
        Step(20);
        Assert.Equal(["Title"], Screens);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_way_in_a_circle_leads_back_to_the_screen_that_is_still_open()
    {
        foreach (var name in new[] { "Shop", "Option", "Shop", "Shop" })
        {
            Doors.Open(name, () => told.Add(name));
            Step(20);
        }
        // The third step goes back to the Shop that is open and closes Option; the fourth finds
        // Shop in front and adds no second one.
        Assert.Equal(["Title", "Shop"], Screens);
        Assert.Equal(["Option", "Shop", "Shop"], told);
        Assert.Equal(0, Locks);
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_old_screens_go_behind_the_cover()
    {
        Open("Shop");
        var overlays = VuiUIManager.Instance!;
        overlays.OpenFlickeringPrevention(VuiUIManager.CoverTime, true);
        Stack.LoadScene("Option", isAdditive: false);
        // The load has been asked for, but the old screens must stay in each frame until the cover
        // is fully closed; otherwise the player would see them vanish.
        while (!overlays.FlickeringGuard.IsClosed)
        {
            Assert.Equal(["Title", "Shop"], Screens);
            Step();
        }
        Step(20);
        Assert.Equal(["Option"], Screens);
        // The cover is taken away before the locks are counted.
        overlays.OpenFlickeringPrevention(0, false);
        Step(20);
        Assert.Equal(0, Locks);
    }

    [Fact]
    public void Of_two_notices_that_end_the_game_only_the_first_is_shown()
    {
        CommonDialogSceneController.Open(CommonDialogType.UpdateMaster);
        // The second notice comes in the same frame as the first, the third when the first is
        // already showing. Neither may replace it.
        CommonDialogSceneController.Open(CommonDialogType.MaintenanceInfo);
        Step(20);
        CommonDialogSceneController.Open(CommonDialogType.MaintenanceInfo);
        Step(20);
        Assert.Equal(CommonDialogType.UpdateMaster, CommonDialogSceneController.DialogType);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_real_screen_puts_the_canvas_away_on_which_a_developer_tries_things()
    {
        var canvas = Scenes.Find(SceneNames.Title)!.Add(new Actor("Trial"));
        canvas.Add(new TestUICanvas());
        Step(2);
        // The title alone leaves the canvas active; only the next screen puts it away.
        Assert.True(canvas.Active);
        Open("Shop");
        Assert.False(canvas.Active);
    }

    [Fact]
    public void A_screen_that_is_loaded_alone_closes_all_others()
    {
        Open("Shop");
        Open("Option", isAdditive: false);
        Assert.Equal(["Option"], Screens);
        // Shop has told closing and closed before Option tells its start, so the two never
        // overlap.
        Assert.Equal(["start", "loaded", "closing", "closed", "start", "loaded"], told);
    }

    /// <summary>
    /// The number is how many frames the first load gets before the second is asked for. With Shop
    /// as the later one, both loads want the same scene, which must not count as a duplicate.
    /// </summary>
    [Theory]
    [InlineData(0, "Option"), InlineData(1, "Option"), InlineData(2, "Option"), InlineData(3, "Option"), InlineData(0, "Shop"), InlineData(1, "Shop"), InlineData(2, "Shop")]
    public void Of_two_that_want_to_be_alone_the_later_stays(int stepsBetween, string later)
    {
        foreach (var isBehindCover in new[] { true, false })
        {
            if (isBehindCover) VuiUIManager.Instance!.OpenFlickeringPrevention(VuiUIManager.CoverTime, true);
            var earlier = Stack.LoadSceneWithSpindle("Shop", isAdditive: false);
            Step(stepsBetween);
            Stack.LoadScene(later, isAdditive: false);
            Step(40);
            Assert.Equal([later], Screens);
            // The load that was overtaken must still complete, or whoever awaits it would wait for
            // ever.
            Assert.True(earlier.IsCompleted);
            VuiUIManager.Instance!.OpenFlickeringPrevention(0, false);
            // Brings the title back alone, so the second pass, without a cover, begins like the
            // first.
            Open("Title", isAdditive: false);
        }
        Assert.Empty(Errors);
        Assert.Equal(0, Locks);
    }

    /// <summary>
    /// Shop fails because the test has opened it already, Nowhere because no scene of that name was
    /// learned.
    /// </summary>
    [Theory]
    [InlineData("Shop", "シーン重複ロードエラー:Shop")]
    [InlineData("Nowhere", "There is no scene \"Nowhere\".")]
    public void A_load_that_fails_opens_the_error_window_and_leaves_no_lock(string name, string reason)
    {
        Open("Shop");
        Open(name);
        Assert.EndsWith(reason, Assert.Single(Errors));
        Assert.True(CallbackLogManager.Instance!.IsErrored);
        Assert.Equal(0, Locks);
    }

    /// <summary>
    /// The load is asked for just before or just after the reboot, with no frame between them. In
    /// all four cases the title must end up alone.
    /// </summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(false, false)]
    public void What_is_loaded_while_the_game_begins_anew_belongs_to_the_old_run(bool isAdditive, bool isBefore)
    {
        if (isBefore) Stack.LoadScene("Shop", isAdditive: isAdditive);
        SystemBuilder.ForceReboot();
        if (!isBefore) Stack.LoadScene("Shop", isAdditive: isAdditive);
        AwaitTitle();
        Assert.Equal(["Title"], Screens);
        Assert.Equal(0, Locks);
    }

    /// <summary>
    /// Gives the screens a controller through which a test can close them.
    /// </summary>
    sealed class Controller : SceneControlBase;

    sealed class Screen(string name) : SceneRecipe
    {
        public override string Name => name;

        public override void Build(Scene scene) => scene.Add(new Actor("Controller")).Add(new Controller());
    }
}
