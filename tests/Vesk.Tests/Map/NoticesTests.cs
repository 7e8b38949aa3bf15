/*
 * Tests the messages told in turn when the map opens: notices that fail, a lost connection, the
 * event popup and the award page. NoticesController.TellAll runs a list of INotice on a shared
 * DialogStage, where the small Notice class wraps a delegate to play any outcome. The event and
 * award tests call Tell directly, and while it is pending they step the program and press the
 * buttons that let it finish.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Home;
using Vesk.Tests.Api;

namespace Vesk.Tests.Map;

/// <summary>What the map says before the first step, at a real server.</summary>
public sealed class NoticesTests : ConnectedTest
{
    readonly DialogStage stage;

    public NoticesTests() => stage = ConnectWith(() => DialogStage.Build("Stage"));

    [Fact]
    public void A_notice_that_fails_keeps_nobody_from_the_map()
    {
        var isLastTold = false;
        INotice[] notices =
        [
            new Notice(() => throw new InvalidOperationException()),
            new Notice(async () =>
            {
                // Leaves a dialog open and then fails. The next notice must find the stage closed,
                // so TellAll has to clear up after a failure.
                stage.Tell("…").Forget();
                // Makes the failure come later through the task, while the first notice throws
                // before it has returned one.
                await Task.Yield();
                throw new OperationCanceledException();
            }),
            new Notice(async () => isLastTold = !stage.IsOpen)
        ];
        Await(stage.Actor.Add(new NoticesController { Stage = stage, Notices = notices }).TellAll());
        Assert.True(isLastTold);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_lost_server_is_waited_for_once()
    {
        var isNextAsked = false;
        // Unlike other failures, a lost connection ends the round: the second notice is not asked,
        // so the user does not wait again for the same server.
        INotice[] notices = [new Notice(() => throw new ZRAPIConnectionError("", null)), new Notice(async () => isNextAsked = true)];
        Await(stage.Actor.Add(new NoticesController { Stage = stage, Notices = notices }).TellAll());
        Assert.False(isNextAsked);
    }

    [Fact]
    public void An_event_is_told_once_in_24_hours()
    {
        Server.Host.AnnounceEvent("Night of the long goals");
        var notice = stage.Actor.Add(new PopupEventNotice { Stage = stage });
        var telling = notice.Tell();
        StepUntil(() => stage.Actor.GetInChildren<Dialog>() is { } dialog && dialog.Panel.IsOpen());
        var dialog = stage.Actor.GetInChildren<Dialog>()!;
        Assert.Equal("Night of the long goals", dialog.Title.Text);
        // Input is locked while the dialog comes up, so the press has to wait until the last lock
        // is gone.
        StepUntil(() => Locks == 0);
        Press(dialog.CloseButton!);
        Await(telling);
        Await(stage.Close());

        // Ends by itself without anybody pressing a button, because the event has been told
        // already.
        Await(notice.Tell());
        // A saved value that cannot be read counts as never told: the dialog opens again, and Tell
        // stays pending.
        LocalSaveDataManager.SaveValue("EventCheck", "what somebody wrote");
        var again = notice.Tell();
        StepUntil(() => stage.IsOpen);
        Assert.False(again.IsCompleted);
    }

    [Fact]
    public void The_first_award_is_told_on_one_page_that_leads_to_all()
    {
        Scenes.Learn(new EmptyScene(SceneNames.AwardSetting));
        WorldManager.Instance!.FirstTutorialPassed = true;
        var telling = stage.Actor.Add(new MapUiAwardController { Stage = stage }).Tell();
        StepUntil(() => Scenes.First<GetAwardUi>() is { } page && page.Page.Panel.IsOpen());
        Press(Scenes.All<SimplePressButtonPane>().Single(button => button.Get<ButtonFace>()?.Text == GameText.GetText("Label_Awards_Open")));
        Await(telling);
        StepUntil(() => Scenes.IsLoaded(SceneNames.AwardSetting));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Awards_come_by_rank_then_by_time()
    {
        var day = new DateTime(2026, 5, 1, 0, 0, 0, DateTimeKind.Utc);
        EmblemValue[] won = [Won(EMBLEM_RANK.Rank2, 10), Won(EMBLEM_RANK.Rank5, 9), Won(EMBLEM_RANK.Rank5, 11), Won(EMBLEM_RANK.Rank4, 8)];
        // Rank comes first, then the later time: Rank5 of 11 h, Rank5 of 9 h, Rank2 of 10 h. The
        // Rank4 won exactly at 8 h is left out, as only later ones are new.
        Assert.Equal([won[2], won[1], won[0]], MapUiAwardController.GetNewAward(won, day.AddHours(8)));

        EmblemValue Won(EMBLEM_RANK rank, int hour) => new() { Rank = rank, Time = day.AddHours(hour) };
    }

    sealed class Notice(Func<Task> tell) : INotice
    {
        public Task Tell() => tell();
    }
}
