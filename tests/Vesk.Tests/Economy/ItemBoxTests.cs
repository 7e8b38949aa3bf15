/*
 * Drives the item box scene by its tiles and dialog texts and compares what it shows with what the
 * server holds. Each test starts with Open, which signs in, sets the number of one item at the
 * server and loads the scene. PressItem then opens an item's dialog and Choose presses a text in
 * the front dialog. Tile reads the scene while Held asks the server, so a wrong count can be told
 * from a list that did not follow.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Economy;
using Vesk.Team;

namespace Vesk.Tests.Economy;

/// <summary>Opens the bag at a real server.</summary>
public sealed class ItemBoxTests : TitleTest
{
    const int Candy = 10024, Balls = 10001, Invitation = 50331648, StadiumTicket = 30002;

    static Scene Box => Scenes.Find(SceneNames.ItemBox)!;
    static WorldManager World => WorldManager.Instance!;

    [Fact]
    public void Only_what_was_confirmed_is_thrown_away()
    {
        Open(Balls, 10);
        PressItem(Balls);
        Choose("Label_Items_Discard");
        Choose("Word_Return");
        StepUntil(() => Front() == null);
        // Returning from the second dialog must leave all ten at the server.
        Assert.Equal(10, Held(Balls));

        PressItem(Balls);
        Choose("Label_Items_Discard");
        StepUntil(() => Front()?.Actor.GetInChildren<Stepper>() != null);
        // Three of ten are chosen, so seven must remain, first on the tile and then at the server.
        Front()!.Actor.GetInChildren<Stepper>()!.Value = 3;
        Choose("Label_Items_Discard");
        Choose("Label_Common_Close");
        StepUntil(() => Tile(Balls)?.Tile.Count == "7");
        Assert.Equal(7, Held(Balls));
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_was_used_up_elsewhere_can_not_be_thrown_away()
    {
        Open(Balls, 10);
        PressItem(Balls);
        Choose("Label_Items_Discard");
        StepUntil(() => Front()?.Actor.GetInChildren<Stepper>() != null);
        Front()!.Actor.GetInChildren<Stepper>()!.Value = 3;
        // The number drops to 2 behind the open dialog, which still asks for 3. The server has to
        // refuse, and the tile must then show 2, neither the old 10 nor 10 - 3 = 7.
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), Balls, 2));
        Choose("Label_Items_Discard");
        StepUntil(() => Shown("Label_Common_Close") != null);
        Assert.NotNull(Shown("Label_Common_Failed"));
        Choose("Label_Common_Close");
        StepUntil(() => Tile(Balls)?.Tile.Count == "2");
        Assert.Equal(2, Held(Balls));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_candy_works_once_at_a_time_and_the_list_follows()
    {
        Open(Candy, 2);
        PressItem(Candy);
        Choose("Word_Use");
        Choose("Label_Common_Close");
        StepUntil(() => Tile(Candy)?.Tile.Count == "1");
        Assert.Equal(MovingCandyState.Validity, World.CheckMovingCandyEnable());

        PressItem(Candy);
        Choose("Word_Use");
        // The first candy is still working, so the second is refused and stays in the bag.
        StepUntil(() => Shown("Word_AlreadyActivated") != null);
        Choose("Label_Common_Close");
        StepUntil(() => Front() == null);
        Assert.Equal(1, Held(Candy));
    }

    [Theory]
    [InlineData(10014), InlineData(10016)]
    public void What_helps_on_the_map_is_used_from_the_bag(int item)
    {
        Open(item, 2);
        PressItem(item);
        Choose("Word_Use");
        Choose("Label_Common_Close");
        StepUntil(() => Tile(item)?.Tile.Count == "1");
        Assert.Equal(1, Held(item));
    }

    /// <summary>The game begins next to the player's home.</summary>
    [Fact]
    public void A_stadium_ticket_moves_the_home_only_after_naming_the_nearest_stadium()
    {
        Open(StadiumTicket, 1);
        // Kept from before the change: its name and key tell later whether the ticket has brought
        // the user back to it.
        var home = World.UserDetail!.HomeStadium!;
        PressItem(StadiumTicket);
        Choose("Word_Use");
        // The nearest stadium is still the home here, so the ticket is refused and stays for the
        // rounds below.
        StepUntil(() => Shown("Label_Stadium_IsHome") != null);
        Choose("Label_Common_Close");
        // What the box asks for afterwards still knows the old home.
        StepUntil(() => !Box.All<ItemBoxController>().Single().Errand.IsBusy);

        var here = World.CurrentUserLocation;
        var around = Await(Connection.GetTileStadiumsListWaiting(here.Latitude, here.Longitude))!.Tiles!.SelectMany(tile => tile.StadiumList!);
        // Moves the home to another stadium nearby, which makes the old one a place the ticket can
        // lead to. FetchPurse then lets the client catch up before the ticket is pressed.
        Await(Connection.ChangeHomeStadium(around.First(stadium => stadium.StadiumKey != home.StadiumKey).StadiumKey));
        var fetching = World.FetchPurse();
        StepUntil(() => fetching.IsCompletedSuccessfully);
        // The order matters: the round that declines leaves the one ticket for the round that
        // accepts. Only after the second may the home be the old one again.
        foreach (var (answer, left) in new[] { ("Word_Return", 1), ("Label_Info_HomeButton", 0) })
        {
            PressItem(StadiumTicket);
            Choose("Word_Use");
            StepUntil(() => Front()?.Text.Text.StartsWith(GameText.GetText("Home_ChangeConfirm", home.Name!)) == true);
            Choose(answer);
            if (left == 0) Choose("Label_Common_Close");
            // Compares two truths: with left = 1 the tile must still be there (false == false),
            // with left = 0 it must be gone (true == true).
            StepUntil(() => Front() == null && (Tile(StadiumTicket) == null) == (left == 0));
            Assert.Equal((left, left == 0), (Held(StadiumTicket), World.UserDetail!.HomeStadium!.StadiumKey == home.StadiumKey));
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_came_for_exchanged_items_is_told_until_it_is_read()
    {
        Open(Balls, 1);
        var telling = Box.All<ItemBoxDialogs>().Single().OpenReceiveCurrencyDialog("Ball", 3, 150);
        StepUntil(() => Front() != null && Locks == 0);
        Step(30);
        var shown = Front()!.Actor.AllInChildren<Label>().Select(label => label.Text).ToArray();
        Assert.Contains("Ball × 3", shown);
        Assert.Contains("150", shown);
        // The task ends with the dialog, not with its appearance, so it must still be running
        // here.
        Assert.False(telling.IsCompleted);
        Press(Front()!.Actor.AllInChildren<SimplePressButton>().Last());
        StepUntil(() => telling.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_ticket_brings_somebody_new()
    {
        Open(Invitation, 1);
        // Counted before the ticket is used, as the test expects exactly one more at the end.
        var friends = Await(Connection.GetFriendList())!.FriendList!.Length;
        PressItem(Invitation);
        Choose("Word_Use");
        // The pattern is also false while the scene is not loaded, so the wait covers loading and
        // the figure's appearance together.
        StepUntil(() => Scenes.First<UseInvitationTicket>() is { Figure.IsShown: true });
        // A tap and he is there.
        PressCorner();
        StepUntil(() => Scenes.First<UseInvitationTicket>()!.CloseButton.Actor.ActiveSelf);
        Press(Scenes.First<UseInvitationTicket>()!.CloseButton);
        StepUntil(() => Scenes.First<FriendDetail>() is { Window.State: UIState.Idle });
        Step(30);
        Press(Scenes.First<FriendDetail>()!.Page.Close);
        // The only ticket is used up, so its tile must vanish as well as the scene.
        StepUntil(() => Tile(Invitation) == null && !Scenes.IsLoaded(SceneNames.Invitation));
        Assert.Equal(friends + 1, Await(Connection.GetFriendList())!.FriendList!.Length);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Nobody_is_invited_into_a_full_dressing_room()
    {
        Open(Invitation, 1);
        var filling = FillDressingRoom();
        // Steps the game while the task runs. A task that failed would never satisfy this wait.
        StepUntil(() => filling.IsCompletedSuccessfully);
        PressItem(Invitation);
        Choose("Word_Use");
        StepUntil(() => Shown("FriendLimitMessage") != null);
        Choose("Label_Common_Close");
        StepUntil(() => Front() == null && Locks == 0);
        Assert.Equal(1, Held(Invitation));
        Assert.Empty(Errors);

        async Task FillDressingRoom()
        {
            // Adds as many players as the limit allows instead of working out the difference, so
            // friends who are already there need not be counted.
            foreach (var player in MasterDataManager.Instance!.PlayerMasterList.Take(World.UserDetail!.UserState!.FriendPlayerMax))
                await Connection.TestAddFriendPlayer(Connection.GetUserKey(), player.MasterId);
        }
    }

    [Fact]
    public void What_was_bought_on_the_way_is_there()
    {
        Open(Balls, 10);
        PressItem(Balls);
        Choose("Label_Items_Shop");
        StepUntil(() => Scenes.IsLoaded(SceneNames.Shop) && Locks == 0);
        // Nothing is really bought: the number changes at the server while the shop covers the
        // box. A 60 can therefore only appear if the box asks again once the shop is unloaded,
        // both in the open dialog's head and on the tile behind it.
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), Balls, 60));
        KilnSceneManager.Instance.UnloadScene(SceneNames.Shop).Forget();
        StepUntil(() => Front()?.Head.Get<ItemTile>()?.Count == "60");
        Assert.Equal("60", Tile(Balls)!.Tile.Count);
    }

    [Fact]
    public void More_room_is_bought_in_the_shop_and_seen_afterwards()
    {
        Open(Balls, 10);
        var controller = Box.All<ItemBoxController>().Single();
        // Here the way to the shop is the plus button beside the room, with no item dialog open.
        Press(controller.Room.Plus!);
        StepUntil(() => Scenes.IsLoaded(SceneNames.Shop) && Locks == 0);
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), Balls, 60));
        KilnSceneManager.Instance.UnloadScene(SceneNames.Shop).Forget();
        StepUntil(() => Tile(Balls)?.Tile.Count == "60");
    }

    /// <summary>Also past sections with nothing in them.</summary>
    [Fact]
    public void Each_tab_leads_to_its_section()
    {
        Open(Balls, 1);
        // Only two categories get items, which leaves sections between them empty.
        var things = MasterDataManager.Instance!.ItemMasterList.Where(item => item is { CategoryId: 2 or 5, IsInvisible: false });
        var shelves = Box.All<ItemShelves>().Single();
        shelves.Show(things.Select(item => new ItemDataValue { ItemId = item.ItemId, Number = 1 }));
        var tabs = shelves.Get<SectionTabs>()!.Tabs;
        Press(tabs.Tabs[3]);
        var header = shelves.Actor.AllInChildren<CategoryHeaderUI>().Single(header => header.ItemCategory == Category.Stadium).Rect;
        // Works out where the header's upper edge lies from the top of the view. With a height of
        // 40, a pivot of 0.5 and a position of -220 the edge is at -200, and content scrolled by
        // 200 brings it to 0. The last argument rounds to whole units.
        Assert.Equal(0, shelves.List.Content.AnchoredPosition.Y + header.AnchoredPosition.Y + (1 - header.Pivot.Y) * header.Height, 0);
        Assert.Equal(3, tabs.Chosen);
        Press(tabs.Tabs[0]);
        // A position of 1 is the top of the list and 0 its end.
        Assert.Equal(1, shelves.List.VerticalPosition, 3);

        // Scrolling by hand marks the right tab, too.
        shelves.List.VerticalPosition = 0;
        // The tabs follow the position only when the game steps, unlike after a press.
        Step();
        Assert.Equal(3, tabs.Chosen);
    }

    /// <summary>
    /// The number is set before the scene loads, so that the first list already has it. It must be
    /// at least 1, because the wait needs a tile of that item.
    /// </summary>
    void Open(int item, int number)
    {
        AcceptTerms();
        SignIn();
        AwaitMap();
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), item, number));
        KilnSceneManager.Instance.LoadScene(SceneNames.ItemBox);
        StepUntil(() => Box != null && Tile(item) != null && Locks == 0);
        Step(60);
    }

    /// <summary>
    /// An item that no category lists counts as zero, so a used-up item needs no special case.
    /// </summary>
    int Held(int item) =>
        Await(Connection.GetItemList())!.ItemCategoryList!.SelectMany(category => category.ItemList!).FirstOrDefault(held => held.ItemId == item)?.Number ?? 0;

    static ItemUI? Tile(int item) => Box.All<ItemUI>().FirstOrDefault(tile => tile.Value.ItemId == item);

    /// <summary>
    /// Waits until the previous dialog is gone and nothing is locked, or the press could land on
    /// what is still closing.
    /// </summary>
    void PressItem(int item)
    {
        StepUntil(() => Front() == null && Locks == 0);
        Step(30);
        Press(Tile(item)!);
    }

    /// <summary>
    /// Waits for the text to appear, so calls can follow each other without waits between them.
    /// </summary>
    void Choose(string id) => Press(Wait(() => Shown(id)));

    /// <summary>
    /// Searches the front dialog only and takes the last match, so where a heading and a button
    /// share a text, the later one is pressed.
    /// </summary>
    static Label? Shown(string id) => Front()?.Actor.AllInChildren<Label>().LastOrDefault(label => label.Text == GameText.GetText(id));
}
