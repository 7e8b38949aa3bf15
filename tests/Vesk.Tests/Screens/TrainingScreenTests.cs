/*
 * Runs trainings on the position board and the skill screen while answers get lost, the user walks
 * out or the visit ends elsewhere. The constructor signs in, leads the connection through a cable
 * that can swallow answers, enters a stadium and hands out a known number of notes. Tests then
 * open a board, play the exercise with the space bar and compare what the screen shows with what
 * the server has counted. Notes and Trained ask the server anew on each call, so they don't repeat
 * what the client believes.
 */
using Kiln;
using Vesk.Content;
using Vesk.Contract;
using Vesk.Team;
using Vesk.Tests.Api;

namespace Vesk.Tests.Screens;

/// <summary>Trainings at a real server where something goes wrong. Whatever it is, it costs nothing and is told.</summary>
public sealed class TrainingScreenTests : ScreenTest
{
    /// <summary>
    /// Note is the item a training costs, and Held is how many the user starts with.
    /// </summary>
    const int Note = 10011, Held = 3;

    readonly Cable cable;
    readonly StadiumDetail home;

    public TrainingScreenTests()
    {
        cable = new(Server.Host.Address);
        AwaitSignIn("Below", "StadiumMenu", "Map");
        // The handler has to be in place before FinishSignIn, or a login event raised there would
        // leave the server's own address in Config and the cable would have nothing to cut.
        Connection.GlobalUserLoginEvent += _ => Config.WssrServer = cable.Address;
        FinishSignIn();
        VuiUIManager.Instance!.OpenFlickeringPrevention(0, false);
        Step(30);
        home = Await(SeededVisit.Enter())!;
        Await(Connection.TestSetStadiumLevel(home.StadiumKey, 30));
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), Note, Held));
        // The screens work with the current stadium, so it is set to the one that was just entered
        // and raised to level 30.
        WorldManager.SetCurrentStadiumInfo(StadiumInfomation.Of(home));
    }

    [Fact]
    public void A_training_counts_once_though_both_answers_get_lost()
    {
        var (board, open) = OpenBoard();
        // The first answer lost is the one to the start of the training, the second the one to its
        // end, as Play arms the cable again just before the sixth pass.
        cable.LoseNextAnswer();
        Press(Primary());
        Play(board.Exercise, cable.LoseNextAnswer);
        StepUntil(() => board.Exercise.Results.AllInChildren<SimplePressButtonPane>().Any(button => button.Actor.Name == "Button Close"));
        Assert.Equal(2, cable.Cuts);
        var training = Trained(open.Position);
        Assert.InRange(training.TrainingPoint, 15, 22);
        // One note is gone, not two: 3 - 1 = 2, though the start had to be sent again after its
        // answer was lost.
        Assert.Equal(Held - 1, Notes());

        Press(board.Exercise.Results.AllInChildren<SimplePressButtonPane>().Last());
        StepUntil(() => !board.Errand.IsBusy);
        Assert.True(board.Exercise.Window.IsClose());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_leaves_the_exercise_is_asked_and_keeps_what_he_has()
    {
        var (board, open) = OpenBoard();
        Press(Primary());
        Play(board.Exercise, passes: 2);
        // The first round answers no and plays one more pass, the second answers yes. With the two
        // passes from before that makes three, and these are what must be counted.
        foreach (var yes in new[] { false, true })
        {
            // Escape is pressed only while the circle is there, that is, in the middle of a
            // running exercise.
            StepUntil(() => board.Exercise.Field.Circle.Actor.ActiveSelf);
            Keys.KeyDown(Key.Escape);
            Step();
            Keys.KeyUp(Key.Escape);
            StepUntil(() => Front() is { } question && question.Text.Text == GameText.GetText("Label_Position_Leave"));
            Step(30);
            var buttons = Front()!.Buttons.AllInChildren<SimplePressButton>();
            Press(yes ? buttons.Last() : buttons.First());
            if (!yes) Play(board.Exercise, passes: 1);
        }
        StepUntil(() => Trained(open.Position).TrainingPoint > 0);
        // Three good ones, and what the stadium adds.
        Assert.InRange(Trained(open.Position).TrainingPoint, 8, 11);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_training_that_was_called_off_meanwhile_gives_its_note_back()
    {
        var (board, open) = OpenBoard();
        Press(Primary());
        // The same user begins a visit on another device.
        Play(board.Exercise, () =>
        {
            // The exercise stands still while the other visit is entered, or the last pass could
            // slip by before Play presses the space bar.
            Time.Scale = 0;
            Await(SeededVisit.Enter());
            Time.Scale = 1;
        });
        StepUntil(() => Front() is { } dialog && dialog.Text.Text == GameText.GetText("Label_Training_Over"));
        Press(Primary());
        StepUntil(() => !board.Errand.IsBusy);
        // Nothing was earned and all three notes are there again, both according to the server.
        Assert.Equal((0, Held), (Trained(open.Position).TrainingPoint, Notes()));
        Assert.Equal(PositionIcon.Status.Active, open.State);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_comes_from_a_training_finds_the_skill_where_he_left_it()
    {
        var skill = Open<SpecialSkillAcquireController>(SceneNames.SpecialSkillAcquire).Columns[1].Skills.Last();
        Await(KilnSceneManager.Instance.UnloadScene(SceneNames.SpecialSkillAcquire));
        // The screen is told which skill the user comes from by its power type and base master,
        // and has to bring that one into view by itself.
        Doors.Open(SceneNames.SpecialSkillAcquire, about: new SkillTraining(default, skill.PowerType, skill.BaseMaster, 0));
        StepUntil(() => Scenes.First<SpecialSkillAcquireController>() is { Errand.IsBusy: false, Menu.Window: var window } && window.IsOpen());
        Step(60);
        // The first controller went away with its scene, so column and cell are looked up again
        // and the skill is recognised by its name.
        var column = Scenes.First<SpecialSkillAcquireController>()!.Columns[1];
        var cell = column.Actor.AllInChildren<SkillObject>().First(cell => cell.SkillNameText.Text == skill.BaseMaster.Names.ToLString());
        Assert.True(cell.Rect.IsInReach(), "The skill isn't seen.");
    }

    [Fact]
    public void Ranks_stand_in_their_order_and_what_is_out_of_reach_takes_no_press()
    {
        var column = Open<SpecialSkillAcquireController>(SceneNames.SpecialSkillAcquire).Columns[0];
        // The ranks are ABILITY_ID 1 to 13, and the order of the children is compared as well as
        // their names.
        Assert.Equal(Enumerable.Range(1, 13).Select(rank => "Rank " + (ABILITY_ID)rank), column.List.Content.Actor.Children.Select(rank => rank.Name));
        Press(column.Actor.AllInChildren<SkillObject>().First(cell => cell.State == SkillState.OutOfReach).SkillButton);
        // A dialog would need some frames to appear, so its absence means something only after
        // these. The press on a skill being learned then shows that the column does react.
        Step(30);
        Assert.Null(Front());
        Press(column.Actor.AllInChildren<SkillObject>().First(cell => cell.State == SkillState.Learning).SkillButton);
        StepUntil(() => Front() != null);
    }

    [Fact]
    public void Who_has_left_the_stadium_is_told_and_keeps_his_ticket()
    {
        var screen = Open<SpecialSkillAcquireController>(SceneNames.SpecialSkillAcquire);
        Assert.Equal(3, screen.Columns.Count);
        var skill = screen.Columns[0].Skills.First(skill => skill.Training.Status == CAN_TRAINING_STATUS.Ok);
        var tickets = WorldManager.Instance!.GetItemInventryCount(skill.Training.TicketId);
        // Two choices in a row stand for a hasty double press and must open a single dialog.
        screen.Columns[0].Chosen!(skill);
        screen.Columns[0].Chosen!(skill);
        StepUntil(() => Front() != null);
        Assert.Single(Scenes.All<Dialog>(), dialog => dialog.Panel.IsOpen());
        // The visit is ended past the screen, which still offers the training as possible. The
        // refusal therefore comes only when the dialog is confirmed.
        Assert.True(Await(Connection.LeaveStadium(new() { StadiumKey = home.StadiumKey, CheckoutMode = STADIUM_CHECKIN_MODE.Real, Reason = STADIUM_LEAVE_REASON.UserLeave })) is { Ok: true });
        Press(Primary());
        StepUntil(() => Front() is { } dialog && dialog.Text.Text == GameText.GetText("Label_Training_Left"));
        Press(Primary());
        StepUntil(() => !screen.Errand.IsBusy);
        Assert.Equal(tickets, WorldManager.Instance.GetItemInventryCount(skill.Training.TicketId));
        Assert.Equal(3, screen.Columns.Count);
        Assert.Empty(Errors);
    }

    (PositionAcquireCtr Board, PositionIcon Open) OpenBoard()
    {
        // Takes the first active icon with a forward's role, and returns once the dialog about it
        // has had time to open, so that Primary can be pressed next.
        var board = Open<PositionAcquireCtr>(SceneNames.PositionAcquire);
        var open = board.Icons.First(icon => icon.State == PositionIcon.Status.Active && LocalPositionUtility.GetPositionRoleID(icon.Position) == POSITION_ROLE_ID.FW);
        Press(open.Button);
        StepUntil(() => Front() != null);
        Step(30);
        return (board, open);
    }

    /// <summary>With the space bar, and with a steady hand.</summary>
    void Play(TrainingMiniGame exercise, Action? beforeTheLast = null, int passes = 6)
    {
        for (var pass = 0; pass < passes; pass++)
        {
            // A share below one half means that a new pass has begun. Without this check the end
            // of the pass before could be taken for the next one.
            StepUntil(() => exercise.Field.Circle.Actor.ActiveSelf && exercise.Field.Share < 0.5f);
            // Only the sixth pass calls the action, so it never runs when fewer passes are asked
            // for.
            if (pass == 5) beforeTheLast?.Invoke();
            StepUntil(() => exercise.Field.Share >= 0.98f);
            Keys.KeyDown(Key.Space);
            Step();
            Keys.KeyUp(Key.Space);
            // The pass is over when the disc has gone, and only then may the next one be awaited.
            StepUntil(() => !exercise.Field.Disc.Actor.ActiveSelf);
        }
    }

    /// <summary>
    /// An item that is missing from the list counts as zero.
    /// </summary>
    int Notes() => Await(Connection.GetItemList())!.ItemCategoryList!.SelectMany(category => category.ItemList!).FirstOrDefault(item => item.ItemId == Note)?.Number ?? 0;

    PositionTrainingStatusValue Trained(POSITION_ID position) => Await(Connection.GetPositionTrainingList(home.StadiumKey))!.StatusList!.First(training => training.Position == position);

    /// <summary>
    /// The last button of the front dialog is the one that agrees. A dialog must be open, or this
    /// throws.
    /// </summary>
    static SimplePressButton Primary() => Front()!.Buttons.AllInChildren<SimplePressButton>().Last();

    public override void Dispose()
    {
        // The base is torn down while the cable still stands, so the connection doesn't lose its
        // way to the server first.
        base.Dispose();
        cable.Dispose();
    }
}
