/*
 * Checks that the log menu collects lines while its window is hidden and that F12 shows them; Keep
 * must come before the line that is to be found.
 */
using Kiln;
using Vesk.DevTools;

namespace Vesk.Tests;

public sealed class LogMenuTests : UiTest
{
    [Fact]
    public void A_key_shows_what_was_logged_before()
    {
        LogMenu.Keep();
        Step();
        var menu = Scenes.First<LogMenu>()!;
        Log.Warn("The ball is flat.");
        Assert.False(menu.Window.Active);
        Host.Input.KeyDown(Key.F12);
        Step();
        Assert.True(menu.Window.Active);
        Assert.Contains("The ball is flat.", menu.TextUI.ShownText);
    }
}
