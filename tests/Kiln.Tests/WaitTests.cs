/*
 * Checks how runs of async code wait, end and report failures when time moves only by Step and
 * StepSeconds. A run executes at once up to its first wait, so a test starts one, steps the host,
 * and compares what the run has written to Told. Lines holds what was logged, which shows whether
 * an ending counted as a failure.
 */
namespace Kiln.Tests;

public sealed class WaitTests : HostedTest
{
    sealed class Worker : Component;

    Worker Make() => Scene.Add(new Actor("worker")).Add(new Worker());

    [Fact]
    public void A_wait_takes_at_least_a_frame_even_when_it_is_over_already()
    {
        var worker = Make();
        worker.Run(async () =>
        {
            await worker.Until(() => true);
            Told.Add("until");
            await worker.Seconds(0);
            Told.Add("seconds");
        });
        // The run has begun, but even a condition that already holds keeps it waiting until the
        // next step.
        Assert.Empty(Told);
        Step();
        Assert.Equal(["until"], Told);
        // The wait of zero seconds began during the first step, so it takes a second one to end.
        Step();
        Assert.Equal(["until", "seconds"], Told);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Waits_end_with_their_owner_or_run_and_run_their_finally(bool destroy)
    {
        var worker = Make();
        var routine = worker.Run(async () =>
        {
            try
            {
                // Nobody completes this task, so only the end of the owner or of the run can lead
                // past it.
                await worker.Own(new TaskCompletionSource().Task);
            }
            finally
            {
                Told.Add("finally");
            }
        });
        Step();
        if (destroy) worker.Actor.Destroy();
        else routine.Stop();
        // Destroying or stopping doesn't run the finally on the spot; it runs within the next two
        // steps, and nothing is logged for it.
        Assert.Empty(Told);
        Step(2);
        Assert.Equal(["finally"], Told);
        Assert.True(routine.IsOver);
        Assert.Empty(Lines);
    }

    [Fact]
    public void Stopping_a_run_also_ends_what_it_waits_for_in_others()
    {
        var (a, b) = (Make(), Make());
        var routine = a.Run(async () =>
        {
            await Inner();
            Told.Add("never");
        });
        async Task Inner()
        {
            // The wait belongs to b, which lives on, while the run belongs to a. Stopping the run
            // has to reach through to it.
            await b.Seconds(0.1);
            Told.Add("never");
        }
        routine.Stop();
        // 0.3 seconds is well past the wait of 0.1, so a wait that survived would have written
        // "never".
        StepSeconds(0.3);
        Assert.Empty(Told);
    }

    [Fact]
    public void A_run_while_active_ends_when_its_object_sleeps()
    {
        var worker = Make();
        var routine = worker.RunWhileActive(async () => await worker.Seconds(10));
        worker.Actor.ActiveSelf = false;
        // The object is awake again before any step, so the run must end although no step ever
        // finds the object asleep.
        worker.Actor.ActiveSelf = true;
        Step();
        Assert.True(routine.IsOver);
    }

    [Fact]
    public void What_ends_on_the_main_thread_goes_on_at_once_and_what_ends_elsewhere_at_the_next_step()
    {
        var worker = Make();
        var (here, there) = (new TaskCompletionSource(), new TaskCompletionSource());
        worker.Run(async () =>
        {
            await worker.Own(here.Task);
            Told.Add("here");
            await worker.Own(there.Task);
            Assert.True(MainThread.IsCurrent);
            Told.Add("there");
        });
        // SetResult runs the rest of the method up to the next wait before it returns, so "here"
        // is told without a step.
        here.SetResult();
        Assert.Equal(["here"], Told);
        var thread = new Thread(there.SetResult);
        thread.Start();
        // After the join the task is surely complete, so a missing "there" comes from waiting for
        // the step and not from a slow thread.
        thread.Join();
        Assert.Equal(["here"], Told);
        Step();
        Assert.Equal(["here", "there"], Told);
    }

    [Fact]
    public void Who_sends_work_to_the_main_thread_hears_of_its_failure()
    {
        var mainThread = KilnHost.Current.MainThread;
        var sending = Task.Run(() => mainThread.Send(_ => throw new IOException("no disk"), null));
        // This thread plays the main thread, so it must go on stepping for the sent work to run.
        // The limit of 20 seconds keeps a failure from hanging the tests.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Step();
            return sending.IsCompleted;
        }, TimeSpan.FromSeconds(20)));
        Assert.IsType<IOException>(sending.Exception?.InnerException);
    }

    [Fact]
    public void Game_time_stands_still_while_the_game_is_paused()
    {
        var worker = Make();
        Time.Scale = 0;
        worker.Run(async () =>
        {
            await worker.Seconds(0.1);
            Told.Add("scaled");
        });
        worker.Run(async () =>
        {
            await worker.UnscaledSeconds(0.1);
            Told.Add("unscaled");
        });
        StepSeconds(0.5);
        Assert.Equal(["unscaled"], Told);
    }

    [Fact]
    public void A_forgotten_failure_is_logged_and_a_cancellation_is_not()
    {
        Task.FromException(new InvalidOperationException("lost")).Forget();
        // The token is created as cancelled, because FromCanceled throws for one that isn't.
        Task.FromCanceled(new(true)).Forget();
        // Single proves both halves: the failure wrote a line and the cancellation added none.
        Assert.Contains("lost", Assert.Single(Lines).Text);
    }

    [Fact]
    public void A_reset_ends_the_runs_waits_and_forgets_its_values()
    {
        var value = new RunScoped<List<int>>(() => []);
        value.Value.Add(1);
        var routine = GameRun.Waits.Run(() => GameRun.Waits.Seconds(100));
        GameRun.Reset();
        Step();
        Assert.True(routine.IsOver);
        // The same holder now gives a fresh list from its factory, without the 1 added before the
        // reset.
        Assert.Empty(value.Value);
    }
}
