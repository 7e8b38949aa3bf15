/*
 * Tests the team pages for a user with a single card: reaching both kinds of team by keys, and the
 * hint that stands in an empty list of players.
 */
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
        // Passing null unlocks the eleven, so Down and Enter now lead to it.
        top.Eleven.Lock(null);
        foreach (var key in new[] { Key.Down, Key.Enter }) Press(key);
        StepUntil(() => Menu.Elevens.Page.Window.IsOpen());
        Press(Key.Escape);
        Assert.True(Menu.Elevens.Page.Window.IsClose());
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_empty_list_tells_whether_nobody_plays_there_or_nobody_has_come_yet()
    {
        Menu!.Top.Eleven.Lock(null);
        Press(Menu.Top.Eleven.Button);
        Press(GameText.GetText("Label_Team_New"));
        Press(GameText.GetText("Label_Team_Choose"));
        var page = Menu.Elevens.FormationEdit;
        // Needs a place that is both free and without candidates. First throws if there is none.
        Press(page.Deck.Icons[Enumerable.Range(0, 11).First(place => page.Draft[place] == null && !page.Draft.CandidatesFor(place).Any())].Button);
        Press(GameText.GetText("Label_Team_ChoosePlayer"));
        Assert.Equal(GameText.GetText("Label_Team_NobodyThere"), page.PlayerSelect.Players.Nobody.Hint.Text);
        // Both lists are empty, but the draft has now been given a new, empty squad, and the hint
        // changes from nobody for this place to nobody at all.
        page.Draft.GoOn(new(), isKept: false);
        page.PlayerSelect.Players.Show([]);
        Assert.Equal(GameText.GetText("Label_Friend_Empty"), page.PlayerSelect.Players.Nobody.Hint.Text);
        Assert.Empty(Errors);
    }
}
