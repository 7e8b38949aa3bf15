/*
 * Tests how an Errand orders its work: a step handed to Leave or BeginInTurn waits while an
 * earlier task is unanswered, and a click by the user in between drops it.
 */
using Kiln;

namespace Vesk.Tests.Screens;

public sealed class ErrandTests : UiTest
{
    [Theory]
    [InlineData(true), InlineData(false)]
    public void What_can_wait_follows_what_still_runs_unless_the_user_goes_on(bool isWayOut)
    {
        var owner = Ui.Picture(null).On(Canvas.Actor);
        var errand = new Errand(owner);
        var left = 0;
        Action<Func<Task>> begin = isWayOut ? errand.Leave : errand.BeginInTurn;
        Task Leave() => Task.FromResult(left++);

        // Returns how often the waiting step ran once the answer came: 1 if it was kept, 0 if it
        // was dropped. It must not run before.
        int After(Action meanwhile)
        {
            left = 0;
            var answer = new TaskCompletionSource();
            Assert.True(errand.Begin(() => owner.Own(answer.Task)));
            begin(Leave);
            Step();
            meanwhile();
            Step();
            Assert.Equal(0, left);
            answer.SetResult();
            Step(3);
            return left;
        }

        Assert.Equal(1, After(() => { }));
        // Neither Escape nor handing the step over again changes the count.
        Assert.Equal(1, After(() =>
        {
            Host.Input.KeyDown(Key.Escape);
            Step();
            begin(Leave);
        }));
        Assert.Equal(0, After(() => Finger.Click(owner)));
    }
}
