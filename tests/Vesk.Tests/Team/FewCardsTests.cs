using Kiln;

namespace Vesk.Tests.Team;

/// <summary>Somebody who has hardly won anybody yet.</summary>
public sealed class FewCardsTests() : TeamTest(cards: 1)
{
    [Fact]
    public void Keys_open_each_team_but_a_locked_one()
    {
        var top = Menu!.Top;
        foreach (var key in new[] { Key.Down, Key.Up, Key.Enter }) Press(key);
        StepUntil(() => Menu.StreetTeam.Page.Window.IsOpen());
        Press(Key.Escape);
        top.Eleven.Lock(null);
        foreach (var key in new[] { Key.Down, Key.Enter }) Press(key);
        StepUntil(() => Menu.Elevens.Page.Window.IsOpen());
        Press(Key.Escape);
        Assert.True(Menu.Elevens.Page.Window.IsClose());
        Assert.Empty(Errors);
    }
}
