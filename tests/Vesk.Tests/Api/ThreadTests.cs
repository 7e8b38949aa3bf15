/*
 * Checks when and on which thread KilnMainThread runs work, and how TaskPromise passes on values
 * and failures. The tests step the KilnHost themselves, so posted work stays put until host.Step.
 * What ran is noted in told, in its order, while Note gathers the error lines of the log.
 */
using Kiln;
using Vesk.Api;

namespace Vesk.Tests.Api;

public sealed class ThreadTests : IDisposable
{
    readonly KilnHost host = new();
    readonly List<string> told = [];
    readonly List<LogLine> errors = [];

    public ThreadTests() => Log.Written += Note;

    [Fact]
    public void Work_from_elsewhere_runs_with_the_next_frame_and_tells_how_it_ended()
    {
        Task? fine = null, failed = null;
        var elsewhere = new Thread(() =>
        {
            // Asked inside the action, so it tells about the thread that runs it and not the one
            // that handed it over.
            fine = KilnMainThread.ExecuteMainThread(() => told.Add(KilnMainThread.IsMainThread.ToString()));
            failed = KilnMainThread.ExecuteMainThread(() => throw new InvalidOperationException());
        });
        elsewhere.Start();
        // After the join both tasks are assigned and waiting, though nothing has run yet.
        elsewhere.Join();
        Assert.Empty(told);
        host.Step();
        Assert.Equal(["True"], told);
        Assert.True(fine!.IsCompletedSuccessfully);
        // The exception ends up in the task and does not break out of the step.
        Assert.IsType<InvalidOperationException>(failed!.Exception!.InnerException);
    }

    [Fact]
    public void On_the_main_thread_work_runs_at_once_and_before_what_was_posted()
    {
        var posted = KilnMainThread.PostMainThread(() => told.Add("posted"));
        KilnMainThread.ExecuteMainThread(() => told.Add("executed"));
        Assert.Equal(["executed"], told);
        host.Step();
        Assert.Equal(["executed", "posted"], told);
        Assert.True(posted.IsCompleted);
    }

    [Fact]
    public async Task A_promise_hands_its_value_on_past_a_step_that_fails()
    {
        // The failing Done step is logged and skipped, and the 7 goes on. Catch does not run,
        // since the promise itself has not failed.
        var promise = TaskPromise.Create(() => Task.FromResult(7))
            .Done(value => told.Add($"first {value}"))
            .Done((Action<int>)(_ => throw new InvalidOperationException("broken")))
            .Catch(_ => Task.FromResult(told.Remove("never")))
            .Done(value => told.Add($"last {value}"));
        Assert.Equal(7, await promise);
        Assert.Equal(["first 7", "last 7"], told);
        Assert.Contains("broken", Assert.Single(errors).Text);
    }

    [Fact]
    public async Task A_failed_promise_stays_failed_and_its_catch_steps_learn_why()
    {
        // Done is passed over and Catch learns the reason, yet awaiting still throws. Nothing is
        // logged, as the failure reaches whoever awaits.
        var promise = TaskPromise.Create<int>(() => throw new InvalidOperationException("lost"))
            .Done(_ => told.Add("never"))
            .Catch(e =>
            {
                told.Add(e.Message);
                return Task.CompletedTask;
            });
        await Assert.ThrowsAsync<InvalidOperationException>(async () => await promise);
        Assert.Equal(["lost"], told);
        Assert.Empty(errors);
    }

    public void Dispose()
    {
        // The log event is static and would otherwise keep this instance and go on calling it.
        Log.Written -= Note;
        host.Dispose();
    }

    void Note(LogLine line)
    {
        if (line.IsError) errors.Add(line);
    }
}
