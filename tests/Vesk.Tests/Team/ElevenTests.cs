/*
 * Tests the pages for teams of eleven by pressing, dragging and typing as a user would, then
 * comparing the page's draft with what the server has stored. The constructor stores a complete
 * team and opens the list of elevens, so each test starts there with one team in place. Places are
 * numbers from 0 to 17: 0 to 10 play in the formation, 11 and up sit on the bench. Find turns a
 * position into such a number, Names photographs the draft, and Whole fills its gaps. Tests that
 * save from the page go through SaveWhole, while Save sends a draft to the server directly.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Team;

namespace Vesk.Tests.Team;

/// <summary>Somebody who has won everybody, and has an eleven with a full bench.</summary>
public sealed class ElevenTests : TeamTest
{
    /// <summary>
    /// The team has to be stored before Reload, which fetches the squad from the server. Show then
    /// gives the top page that squad before its button is pressed.
    /// </summary>
    public ElevenTests() : base(cards: int.MaxValue)
    {
        Assert.True(Save(Whole(new(Squad, new(), Formation))));
        Reload();
        Menu!.Top.Show(Squad);
        Press(Menu.Top.Eleven.Button);
    }

    static MD_FormationMaster Formation => MasterDataManager.Instance!.GetFormationMaster(1)!;
    static ElevenTeamListController Elevens => Menu!.Elevens;
    static FormationEditController Page => Elevens.FormationEdit;

    /// <summary>
    /// Tries each pair of places once, 18 * 17 / 2 = 153 of them, and asks the server whether it
    /// agrees with CanSwap. The swap is made even where CanSwap says no, as the point is that the
    /// server refuses just those. Differing pairs are gathered, so a failure names them together
    /// rather than stopping at the first.
    /// </summary>
    [Fact]
    public void The_server_stores_exactly_what_can_be_swapped()
    {
        var wrong = new List<string>();
        for (var one = 0; one < 18; one++)
            for (var other = one + 1; other < 18; other++)
            {
                // A new draft for each pair, so that no earlier swap is carried into the next.
                var draft = new TeamDraft(Squad, Squad.Elevens[0], Formation);
                // Asked before the swap, since the answer is about the team as it stands now.
                var canSwap = draft.CanSwap(one, other);
                draft.Swap(one, other);
                if (Save(draft) != canSwap) wrong.Add($"{one} {other}");
            }
        Assert.Empty(wrong);
    }

    [Fact]
    public void A_defender_goes_where_one_stands_and_the_bench_takes_all_but_the_user()
    {
        // A press on anybody in the list means the whole team.
        Press(Elevens.Content.GetInChildren<DeckPlayerIcon>()!);
        // The bench is opened first because a later drag ends on place 11.
        Press(Page.Bench.Button);
        var (one, other) = (Find(POSITION_ID.CB, 0), Find(POSITION_ID.CB, 1));
        // Taken before the first drag. The checks below compare with this state, and the last one
        // expects it back.
        var names = Names();
        Drag(one, other);
        Assert.Equal((names[other], names[one]), (Names()[one], Names()[other]));
        // Nobody else plays there.
        Drag(one, Find(POSITION_ID.GK, 0));
        Drag(Find(POSITION_ID.ST, 0), 11);
        // Place 11 still has its first name, so the drag from the striker's place was turned down,
        // and the two defenders are still the other way round, so the goalkeeper's place refused
        // as well.
        Assert.Equal((names[other], names[one], names[11]), (Names()[one], Names()[other], Names()[11]));

        // Escape closes it without a change.
        Press(Page.Deck.Icons[one].Button);
        Press(Key.Escape);
        // The same way back, by presses.
        Press(Page.Deck.Icons[one].Button);
        Press(GameText.GetText("Label_Team_ChangePosition"));
        Press(Page.Deck.Icons[other].Button);
        Press(GameText.GetText("Label_Team_ChangePosition"));
        // Two swaps of the same pair cancel each other. Comparing all 18 names also shows that the
        // refused drags and the Escape left nothing behind, and Close then shuts the page with no
        // question to answer.
        Assert.Equal(names, Names());
        Press(Page.Page.Frame.Close);
        Assert.True(Page.Page.Window.IsClose());
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Walks through the pages with keys alone: the second Down has the bench open, and a player of
    /// the bench is chosen before Enter asks for another one.
    /// </summary>
    [Fact]
    public void Keys_lead_past_the_goalkeeper_to_the_bench_and_to_those_who_could_sit_there()
    {
        Press(Key.Enter);
        StepUntil(() => Page.Page.Window.IsOpen());
        foreach (var key in new[] { Key.Down, Key.Down }) Press(key);
        Assert.True(Page.Deck.IsBenchOpen);
        foreach (var key in new[] { Key.Down, Key.Space, Key.Space }) Press(key);
        Assert.True(Page.Board.Chosen >= 11);
        Press(Key.Enter);
        StepUntil(() => Page.PlayerSelect.Page.Window.IsOpen());
        // From the innermost page outwards, since one Escape closes one page.
        foreach (var page in new TeamPage[] { Page.PlayerSelect, Page, Elevens })
        {
            Press(Key.Escape);
            Assert.True(page.Page.Window.IsClose());
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_is_carried_by_keys_gets_to_the_closed_bench()
    {
        Press(Key.Enter);
        StepUntil(() => Page.Page.Window.IsOpen());
        // Whole writes to the draft behind the page's back, so the deck has to be shown again.
        Whole(Page.Draft);
        Page.Deck.Show(Page.Draft);
        // Those who play at the start. The last check looks for one of them on the bench.
        var before = Enumerable.Range(0, 11).Select(place => Page.Draft[place]).ToArray();
        foreach (var key in new[] { Key.Down, Key.Space }) Press(key);
        // Goes down until the bench opens, at most 8 times, so a bench that stays shut ends in a
        // failed check and not in an endless loop.
        for (var i = 0; i < 8 && !Page.Deck.IsBenchOpen; i++) Press(Key.Down);
        // Opening the bench must not make the carried player drop.
        Assert.True(Page.Board.Carried >= 0);
        foreach (var key in new[] { Key.Down, Key.Down, Key.Down, Key.Down, Key.Down, Key.Space }) Press(key);
        Assert.True(Page.Board.Chosen >= 11);
        Assert.Contains(Page.Draft[Page.Board.Chosen], before);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_free_place_asks_for_a_player_or_another_place()
    {
        // One step past the stored team lies a free slot, whose strength reads 0.
        Press(Elevens.ArrowRight);
        Assert.Equal("0", Elevens.Facts.Cp.Text);
        Press(GameText.GetText("Label_Team_New"));
        Press(GameText.GetText("Label_Team_Choose"));
        var (one, other) = (Find(POSITION_ID.CB, 0), Find(POSITION_ID.CB, 1));
        Press(Page.Deck.Icons[one].Button);
        Press(GameText.GetText("Label_Team_ChoosePlayer"));
        Press(Page.PlayerSelect.Players.List.ItemList.First().Get<PlayerBustShotWindow>()!);
        Press(GameText.GetText("Label_Team_Choose"));
        var name = Names()[one];
        Assert.NotEmpty(name);

        Press(Page.Deck.Icons[other].Button);
        Press(GameText.GetText("Label_Team_ChangePosition"));
        Press(Page.Deck.Icons[one].Button);
        Press(GameText.GetText("Label_Team_ChangePosition"));
        // The change was started from the free place: (name, "") has become ("", name), so an
        // empty place can be swapped like a taken one.
        Assert.Equal(("", name), (Names()[one], Names()[other]));

        Press(Page.Bench.Button);
        Press(Page.Deck.Icons[^1].Button);
        Press(GameText.GetText("Label_Team_ChoosePlayer"));
        Assert.True(Page.PlayerSelect.Page.Window.IsOpen());
        // Who plays already keeps his place among them.
        var shown = Page.PlayerSelect.Players.Shown;
        // OrderByDescending keeps equal values in their order, so this fails only where strength
        // rises: 90, 80, 80 passes, 80, 90 does not.
        Assert.Equal(shown.OrderByDescending(player => player.GetPlayerDetail().Cp), shown);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_second_team_becomes_the_first_and_the_old_one_goes()
    {
        Press(Elevens.ArrowRight);
        Press(GameText.GetText("Label_Team_New"));
        Press(GameText.GetText("Label_Team_Choose"));
        // An empty one is given up without a question, and another formation may be chosen.
        Press(Key.Escape);
        Press(GameText.GetText("Label_Team_Choose"));
        SaveWhole();
        // Saving a second time must update the same team. Had it added another, the check below
        // would find three names and not two.
        Press(GameText.GetText("Label_Team_Save"));
        Read("MyTeamEdit_NewTeam");
        Press(Key.Escape);
        Assert.Equal(["#01", "#02"], Stored(DECK_TYPE.Game11).Select(team => team.DeckName));

        Press(Elevens.ArrowLeft);
        Press(Elevens.DeleteButton);
        // The active team can't be deleted, so the second one is made active before the first
        // goes.
        Read("MyTeamEdit_NonDelete");
        Press(Elevens.ArrowRight);
        Press(Elevens.ActiveButton);
        Read("MyTeamEdit_SetActiveDeck", "#02");
        Press(Elevens.ArrowLeft);
        Press(Elevens.DeleteButton);
        Press(GameText.GetText("Delete"));
        Read("MyTeamEdit_Deleted", "#01");
        Assert.Equal([("#02", true)], Stored(DECK_TYPE.Game11).Select(team => (team.DeckName, team.ActiveDeck)));

        // The next one is saved under the number that was announced.
        Press(Elevens.ArrowRight);
        Press(GameText.GetText("Label_Team_New"));
        StepUntil(() => Elevens.FormationSelect.Page.Frame.Title.Text == "#03");
        Press(GameText.GetText("Label_Team_Choose"));
        SaveWhole();
        Assert.Equal("#03", Page.Page.Frame.Title.Text);
        Assert.Equal(["#02", "#03"], Stored(DECK_TYPE.Game11).Select(team => team.DeckName));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Moves the user to another position on the server while the stored team still has him in his
    /// old place. The strength must read the same on the top page and in the list as it did before.
    /// </summary>
    [Fact]
    public void A_user_who_plays_elsewhere_now_counts_on_all_pages_until_the_team_is_edited()
    {
        var (user, total) = (Connection.GetUserKey(), Elevens.Facts.Cp.Text);
        Press(Key.Escape);
        Await(Connection.TestSetUserPosition(user, POSITION_ID.CB, isLearned: true));
        Assert.True(Await(Connection.ChangeUserPosition(POSITION_ID.CB))!.Ok);
        Reload();
        Menu!.Top.Show(Squad);
        Assert.Equal(total, Menu.Top.Eleven.Cp.Text);
        Press(Menu.Top.Eleven.Button);
        Assert.Equal(total, Elevens.Facts.Cp.Text);

        // The team can only be saved with somebody else in that place.
        Press(GameText.GetText("Label_Team_Edit"));
        Assert.False(Page.SaveButton.Interactable);
        // SaveWhole fills free places and leaves taken ones alone, so the user's absence from the
        // stored team means that editing had already freed his place.
        SaveWhole();
        Assert.DoesNotContain(Stored(DECK_TYPE.Game11)[0].Players!, member => member!.PlayerKey == user);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Cards_for_the_eleven_and_for_the_street_are_sorted_apart()
    {
        Press(GameText.GetText("Label_Team_Edit"));
        OpenCards();
        Press(Cards().Sorting.Order);
        Assert.True(Cards().Sorting.IsRising);
        // Four pages lie on each other here: the cards, the choice of players, the formation and
        // the list of elevens. On the street side below there are two.
        for (var page = 0; page < 4; page++) Press(Key.Escape);

        Press(Menu!.Top.Street.Button);
        Press(Footballer(Menu.StreetTeam.Players));
        Assert.False(Cards().Sorting.IsRising);
        for (var page = 0; page < 2; page++) Press(Key.Escape);

        Press(Menu.Top.Eleven.Button);
        Press(GameText.GetText("Label_Team_Edit"));
        OpenCards();
        Assert.True(Cards().Sorting.IsRising);
        Assert.Empty(Errors);

        void OpenCards()
        {
            Press(Page.Deck.Icons[Find(POSITION_ID.CB, 0)].Button);
            Press(GameText.GetText("Label_Team_ChoosePlayer"));
            Press(Footballer(Page.PlayerSelect.Players));
        }

        // Somebody of whom the user has several.
        static Component Footballer(CardList<PlayerBustShotWindow> players) =>
            players.List.ItemList.ElementAt(players.Shown.ToList().FindIndex(player => player.PlayerDetailList.Count > 1)).Get<PlayerBustShotWindow>()!;

        // Single also checks that exactly one page of cards is open, whichever team it belongs to.
        static CardList<PlayerWholeBodyWindow> Cards() => Scenes.All<PlayerCards>().Single(page => page.Page.Window.IsOpen()).Cards;
    }

    /// <summary>Fills the free places of the team that is being edited, and saves it.</summary>
    void SaveWhole()
    {
        // The draft is filled directly and not by presses, so the page has to be redrawn and its
        // save button enabled by hand.
        Whole(Page.Draft);
        Page.Deck.Show(Page.Draft);
        Page.SaveButton.Face().SetEnabled(true);
        Press(GameText.GetText("Label_Team_Save"));
        Read("MyTeamEdit_NewTeam");
    }

    /// <summary>
    /// Counts from 0 in the order of places: with CB at places 2 and 4, Find(CB, 1) gives 4. It
    /// reads the test's own Formation, so it fits teams that use this one, and throws if there are
    /// too few.
    /// </summary>
    static int Find(POSITION_ID position, int which) => Enumerable.Range(0, 11).Where(place => Formation.Positions![place].Position == position).ElementAt(which);

    /// <summary>
    /// Eleven players, then the bench. A free place gives an empty string, so the index remains the
    /// place.
    /// </summary>
    static string[] Names() => [.. Enumerable.Range(0, 18).Select(place => Page.Draft[place]?.Name ?? "")];

    /// <summary>
    /// Changes the given draft and returns the same one. Has is asked by BaseId on each round,
    /// after the earlier Put calls, so a footballer isn't taken twice even if the user owns several
    /// of his cards. First throws when a place has no candidate left, which is why the class asks
    /// for so many cards.
    /// </summary>
    static TeamDraft Whole(TeamDraft draft)
    {
        for (var place = 0; place < draft.Count; place++)
            if (draft[place] == null) draft.Put(place, draft.CandidatesFor(place).First(player => !draft.Has(player.BasePlayer.BaseId)).GetPlayerDetail());
        return draft;
    }

    void Drag(int from, int to)
    {
        // Both centres are measured before the press, so the target stays the same whatever moves
        // during the drag.
        var (start, end) = (Page.Deck.Icons[from].Button.Rect.ScreenCenter(), Page.Deck.Icons[to].Button.Rect.ScreenCenter());
        Finger.Press(start);
        // Five equal steps: from 100 to 200 the finger passes 120, 140, 160 and 180, as a drag and
        // not as one leap.
        for (var i = 1; i <= 5; i++) Finger.MoveTo(start + (end - start) * i / 5);
        Finger.Release();
        Rest();
    }

    /// <summary>
    /// False is the server's refusal, which the swap test counts on.
    /// </summary>
    bool Save(TeamDraft draft) => Await(Connection.UpdateGameDeck(DECK_TYPE.Game11, draft.ToDeck()))!.Ok;

    void Reload()
    {
        var squad = WorldManager.Instance!.Squad = Await(Vesk.Squad.Load());
        // The loaded squad brings its own user state, so the eleven has to be enabled again after
        // each load.
        squad.User.UserState!.IsEnabledGame11 = true;
    }
}
