using Kiln;
using Vesk.Contract;

namespace Vesk.Tests.Team;

/// <summary>Somebody who has won his first card.</summary>
public sealed class FewCardsTests() : TeamTest(cards: 1)
{
    [Fact]
    public void One_card_alone_finds_its_place_and_waits_for_the_others()
    {
        var page = Menu!.StreetTeam;
        Press(Key.Enter);
        StepUntil(() => page.Page.Window.IsOpen());
        var card = Assert.Single(Squad.Cards);
        Assert.Single(page.Players.Shown);
        foreach (var key in new[] { Key.Down, Key.Space }) Press(key);
        StepUntil(() => page.Cards.Page.Window.IsOpen());
        Press(Key.Enter);
        StepUntil(() => page.Cards.Page.Window.IsClose());
        Rest();
        Assert.True(page.Draft.Has(card.BaseMasterId));
        Assert.False(page.Draft.IsComplete);
        Press(Key.Enter);
        Assert.Empty(Stored(DECK_TYPE.Challenger));
        Press(Key.Escape);
        Press(GameText.GetText("MyTeamEdit_EditingYes"));
        Assert.True(page.Page.Window.IsClose());
        Assert.Empty(Errors);
    }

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
