/*
 * Tests the page for the street team of three, from choosing and dragging players to saving,
 * naming and deleting teams. The constructor opens the page, and Names reads from the board who
 * stands where. Tests change the line-up by finger or by keys, save it, and compare Names with
 * what the server has stored, or check what happens when the server's data has changed meanwhile.
 * Footballer gives the cells of the list below, and Write answers the dialog for a team's name.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Team;

namespace Vesk.Tests.Team;

public sealed class StreetTeamTests : TeamTest
{
    public StreetTeamTests() : base(cards: 20) => Press(Menu!.Top.Street.Button);

    static StreetTeamEditController Page => Menu!.StreetTeam;

    /// <summary>Those who stand there, in their order.</summary>
    static string[] Names => [.. Page.Board.Items.Select(item => ((StreetPlace)item).PlayerName.Text)];

    [Fact]
    public void Who_is_chosen_plays_and_nothing_is_lost_without_a_question()
    {
        var before = Names;
        Press(Footballer(0));
        Press(GameText.GetText("Label_Team_Choose"));
        Assert.NotEqual(before[0], Names[0]);

        // There is an unsaved change, so Close asks first, and Cancel leads back to the page with
        // the draft as it was.
        Press(Page.Page.Frame.Close);
        Press(GameText.GetText("Cancel"));
        Assert.True(Page.Page.Window.IsOpen());
        Press(GameText.GetText("Label_Team_Save"));
        Read("MyTeamEdit_NewTeam");
        var members = Stored(DECK_TYPE.Challenger).Single().Players!;
        Assert.Equal(Names, members.Select(member => Squad.Member(member!.PlayerKey)!.Name));

        // The same one again, and one who is there already.
        Press(Footballer(0));
        Press(GameText.GetText("Label_Team_Choose"));
        Read("TeamEdit_DubAlert");
        Press(Menu!.StreetTeam.Cards.Page.Frame.Close);
        // The repeated choice was refused and the team is already saved, so this time the page
        // closes without asking.
        Press(Page.Page.Frame.Close);
        Assert.True(Page.Page.Window.IsClose());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_was_let_go_meanwhile_leaves_his_place_and_the_rest_stays()
    {
        Press(Footballer(0));
        Press(GameText.GetText("Label_Team_Choose"));
        // The first footballer of the list was chosen with his strongest card. The next check
        // makes sure that this is the one who will be let go.
        var gone = Squad.Cards.MaxBy(card => card.Cp)!;
        Assert.Equal(Squad.Member(gone.FriendKey)!.Name, Names[0]);
        // One step to the right moves him from the first place to the middle: (gone, B, C) becomes
        // (B, gone, C).
        Finger.Drag(Page.Places[0], new(StreetPlace.Step, 0));
        Rest();
        var drafted = Names;
        Assert.True(Await(Connection.DropFriends([gone.FriendKey]))!.Ok);

        Press(GameText.GetText("Label_Team_Save"));
        Read("TeamEdit_SaveError");
        // Just the middle place is free now. The two others keep the order of the draft, though it
        // was never saved.
        Assert.Equal([drafted[0], GameText.GetText("Label_Team_ChoosePlayer"), drafted[2]], Names);
        Assert.False(Page.SaveButton.Interactable);
        Assert.DoesNotContain(Page.Players.Shown, player => player.PlayerDetailList.Any(card => card.FriendKey == gone.FriendKey));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_card_is_looked_at_with_a_hold_and_may_be_gone_afterwards()
    {
        Press(Footballer(0));
        var cards = Page.Cards.Cards;
        var (before, gone) = (cards.Shown.Count, cards.Shown[0].PlayerDetailList[0]);
        // Pressed and not released until the page of details is there: a short press would choose
        // the card.
        Finger.Press(cards.List.ItemList.First().Get<PlayerWholeBodyWindow>()!);
        StepUntil(() => Scenes.IsLoaded(SceneNames.FriendDetail));
        Finger.Release();
        Assert.True(Await(Connection.DropFriends([gone.FriendKey]))!.Ok);
        KilnSceneManager.Instance.UnloadScene(SceneNames.FriendDetail).Forget();
        // Waits for the squad to forget the card as well, since the list is renewed after the
        // scene has gone.
        StepUntil(() => !Scenes.IsLoaded(SceneNames.FriendDetail) && Squad.Card(gone.FriendKey) == null && Locks == 0);
        Rest();
        Assert.Equal(before - 1, cards.Shown.Count);
        // With 3 cards before, 2 are left and the page stays open. With a single one nothing is
        // left to choose, and it closes.
        Assert.Equal(before > 1, Page.Cards.Page.Window.IsOpen());
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_lost_answer_and_a_second_press_store_one_team()
    {
        Finger.Drag(Page.Places[0], new(2 * StreetPlace.Step, 0));
        Rest();
        // Has to be set before the click, as it applies to the next answer. The server has then
        // stored the team, but the page doesn't hear of it.
        Cable.LoseNextAnswer();
        Finger.Click(Page.SaveButton);
        // Pressed again before anything has come back. Single below throws if the repeated request
        // or this click has stored a second team.
        Finger.Click(Page.SaveButton);
        Read("MyTeamEdit_NewTeam");
        Assert.Equal(1, Cable.Cuts);
        Assert.Equal(Names, Stored(DECK_TYPE.Challenger).Single().Players!.Select(member => Squad.Member(member!.PlayerKey)!.Name));
        Press(Page.Page.Frame.Close);
        Assert.True(Page.Page.Window.IsClose());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Keys_alone_change_the_team()
    {
        var before = Names;
        // Into the list, to the second footballer, his strongest card.
        foreach (var key in new[] { Key.Down, Key.Right, Key.Space }) Press(key);
        StepUntil(() => Page.Cards.Page.Window.IsOpen());
        Press(Key.Enter);
        StepUntil(() => Page.Cards.Page.Window.IsClose());
        Rest();
        // One step to the right in the list is index 1, and his card went to the first place,
        // which was the chosen one.
        Assert.Equal(Vesk.Footballer.Of(Page.Players.Shown[1].GetPlayerDetail()).Name, Names[0]);

        // Back to the three: the first one goes to the right.
        foreach (var key in new[] { Key.Up, Key.Space, Key.Right, Key.Space }) Press(key);
        // The newcomer has changed places with his neighbour: (new, B, C) is now (B, new, C).
        Assert.Equal(before[1], Names[0]);
        Press(Key.Enter);
        Read("MyTeamEdit_NewTeam");
        Press(Key.Escape);
        Assert.True(Page.Page.Window.IsClose());
    }

    [Fact]
    public void Another_team_is_founded_named_and_given_up()
    {
        Press(Page.TeamsButton);
        Press(GameText.GetText("Label_Team_New"));
        // The first place is the user's own; the others are filled one after another.
        Assert.Equal([Squad.User.Name!, GameText.GetText("Label_Team_ChoosePlayer"), GameText.GetText("Label_Team_ChoosePlayer")], Names);
        // Each choice goes to the next free place, so the second and then the third are filled
        // without pressing on them.
        for (var i = 0; i < 2; i++)
        {
            Press(Footballer(i));
            Press(GameText.GetText("Label_Team_Choose"));
        }
        Press(GameText.GetText("Label_Team_Save"));
        Read("MyTeamEdit_NewTeam");

        Press(Page.TeamsButton);
        var rows = Page.Teams.List.Actor.AllInChildren<StreetTeamRow>().ToArray();
        Press(rows[1].NameButton);
        Write("fuck");
        // The name is refused and the field stays, so another can be written at once.
        StepUntil(() => Scenes.All<Label>().Any(label => label.Text == GameText.GetText("NgUserName")));
        // The tag in the name must come back as it was typed, in the question, in the message and
        // from the server.
        const string name = "Night <b>shift";
        Write(name);
        Sees("MyTeamEdit_NameChange", name);
        Press(GameText.GetText("Word_ChangeButton"));
        Read("MyTeamEdit_NameChanged", name);
        Assert.Equal(name, Stored(DECK_TYPE.Challenger)[1].DeckName);

        // A team may also be called like somebody in the chat.
        var talk = Await(Connection.SearchChatMessages(CHAT_TYPE.SupportTeamChat, CHAT_FIND_DISTANCE.KM_100, 0, 0))!;
        var talker = talk.UserSimpleInfoList!.First(user => user.Key != Connection.GetUserKey()).Name!;
        // As the name of a user this one is taken, which makes sure that the renaming below tests
        // the difference.
        Assert.Equal(ERROR_CODE.SameUserNameExists, Await(Connection.CheckUserName(talker))!.ErrorCode);
        Press(Page.Teams.List.Actor.AllInChildren<StreetTeamRow>().Last().NameButton);
        Write(talker);
        Sees("MyTeamEdit_NameChange", talker);
        Press(GameText.GetText("Word_ChangeButton"));
        Read("MyTeamEdit_NameChanged", talker);

        // Gathered anew after the renaming, so that the press goes to a row that stands in the
        // list now.
        rows = [.. Page.Teams.List.Actor.AllInChildren<StreetTeamRow>()];
        Press(rows[0].DeleteButton);
        Press(GameText.GetText("Delete"));
        Read("MyTeamEdit_Deleted", "#01");
        Press(Page.Teams.Page.Frame.Close);
        Assert.Single(Stored(DECK_TYPE.Challenger));
        Assert.Empty(Errors);
    }

    void Write(string name)
    {
        // Waits for the field, which appears after the press on the name. The button then hands
        // the text on to be checked.
        StepUntil(() => Scenes.First<TextField>() != null);
        Scenes.First<TextField>()!.Text = name;
        Press(GameText.GetText("Word_ChangeButton"));
    }

    /// <summary>
    /// Counts in the order of the list, from 0, and throws if there are fewer entries.
    /// </summary>
    static Component Footballer(int index) => Page.Players.List.ItemList.ElementAt(index).Get<PlayerBustShotWindow>()!;
}
