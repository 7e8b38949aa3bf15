/*
 * Checks the moving candy from its use to its end, the list of people one can warp to, and the
 * order of that list. The warp and list tests sign in to the real server, while the sorting test
 * works on plain data alone. Time is moved by Clock.Ahead, so half an hour of candy or a day of
 * visits passes without waiting. A warp replaces the map, which is why the old instance is
 * remembered before each change and handed to AwaitMapAfter.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Map;
using Vesk.Town;

namespace Vesk.Tests.Map;

/// <summary>Moving candy at the real server: where it takes the user, and what follows when it has worn off.</summary>
public sealed class WarpTests : UserTest
{
    const int Candy = 10024;

    [Fact]
    public void A_warp_brings_him_to_the_stadium_and_its_end_back_to_his_device()
    {
        OpenMap();
        var device = Here;
        // A developer follows one of those who talk in the chat.
        var friend = Await(Connection.GetFollowList())!.UserList!.Single();
        Assert.True(Hud.WarpButtonEffect.Tweenable.IsClose());
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), Candy, 1));
        Assert.True(Await(Connection.UseItemOnMap(new() { ItemId = Candy, Number = 1 })) is { Ok: true });
        // The candy was used straight over the connection, so the client is told here when it
        // ends. The warp button opens on that.
        WorldManager.Instance!.SetMovingCandyTime(Time.UtcNow.AddMinutes(30));
        StepUntil(() => Hud.WarpButtonEffect.Tweenable.IsOpen());

        Press(Hud.WarpButton);
        StepUntil(() => Scenes.IsLoaded(SceneNames.WarpToStadium));
        StepUntil(() => Scenes.First<WarpTargetPlayerInfo>() != null);
        Step(60);
        // Must be read before the warp starts, or there would be nothing to tell the new map from
        // the old.
        var oldMap = ZRMapMain.Instance;
        Press(Scenes.First<WarpTargetPlayerInfo>()!.WarpButton);
        Answer("Word_Warp");
        AwaitMapAfter(oldMap);
        var home = friend.HomeStadium!.Locations![0];
        Assert.True(Here.DistanceTo(new(home.Latitude, home.Longitude)) < 1);
        Assert.True(Here.DistanceTo(device) > 1000);
        Assert.Equal(1, Await(Connection.GetFollowList())!.UserList![0].WarpCount);

        // The candy was set to 30 minutes, so 31 put its end in the past.
        Clock.Ahead = TimeSpan.FromMinutes(31);
        oldMap = ZRMapMain.Instance;
        Answer("Word_Termination");
        // The notice is open but not yet closed, and until then he has to stay at the friend's
        // stadium.
        Assert.True(Here.DistanceTo(device) > 1000, "He ran off before he had read the text.");
        Answer(SystemText.GetText("Close"));
        AwaitMapAfter(oldMap);
        Assert.True(Here.DistanceTo(device) < 1);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Choosing_the_same_page_size_again_leaves_the_list_where_it_is()
    {
        SignIn();
        VuiUIManager.Instance!.OpenFlickeringPrevention(0, false);
        FollowMany();
        Doors.Open(SceneNames.WarpToStadium);
        StepUntil(() => Scenes.First<WarpTargetPlayerInfo>() != null && Locks == 0);
        Step(60);
        var screen = Scenes.First<WarpToStudiumController>()!;
        var list = screen.Menu.Frame.Rows!;
        new TestPointer(() => Step()).Drag(list, new(0, 500));
        Step(120);
        var place = list.VerticalPosition;
        // The top of the list is 1. Unless the drag has led well away from it, a list that jumped
        // back to the top would go unnoticed below.
        Assert.True(place < 0.9f);

        Choose(0);
        Assert.Equal(place, list.VerticalPosition, 0.05f);
        // Another page size does begin at the top again.
        Choose(1);
        Assert.Equal(1, list.VerticalPosition);
        Assert.Empty(Errors);

        void Choose(int size)
        {
            Press(screen.PageSize.DropdownButton);
            Step(60);
            Press(screen.PageSize.View.Content.Actor.Children[size].Get<SimplePressButtonPane>()!);
            Step(60);
        }
    }

    [Fact]
    public void Equal_ones_are_sorted_by_their_number_and_the_other_way_round_all_are()
    {
        UserFollowInfo[] users =
        [
            new() { Id = 1, WarpCount = 5, Level = 1, HomeStadium = new() { Level = 9 } }, new() { Id = 2, WarpCount = 5, Level = 8 },
            new() { Id = 3, WarpCount = 7, Level = 8, HomeStadium = new() { Level = 2 } }
        ];
        // By warps, 3 leads with 7. 2 and 1 have 5 each, so the higher number goes first.
        Assert.Equal([3, 2, 1], Sorted(new()));
        // The ties turn round as well: 1 now comes before 2.
        Assert.Equal([1, 2, 3], Sorted(new WarpToSortFilter().Flipped()));
        Assert.Equal([3, 2, 1], Sorted(new(SortFiltering.SortType.playerLv)));
        // The stadiums have levels 9 and 2, and user 2 has none, which puts him last.
        Assert.Equal([1, 3, 2], Sorted(new(SortFiltering.SortType.stadiumLv)));

        long[] Sorted(WarpToSortFilter order) => [.. order.Apply(users).Select(user => user.Id)];
    }

    static MapUIController Hud => Scenes.First<MapUIController>()!;

    static Place Here => new(ZRMapMain.Instance!.LatLng.Latitude, ZRMapMain.Instance.LatLng.Longitude);

    /// <summary>Over a day, several people come to the stadiums around. They take a few minutes to say yes.</summary>
    void FollowMany()
    {
        var place = DeviceLocation.Walker;
        for (var visit = 0; visit < 100; visit++)
        {
            // A hundred visits at 15 minutes are 25 hours.
            Clock.Ahead += TimeSpan.FromMinutes(15);
            Await(Connection.GetTileStadiumsListWaiting(place.Latitude, place.Longitude));
        }
        // The keys are built from a fixed time and a last byte of 1 to 40, so they are the same in
        // each run.
        for (byte user = 1; user <= 40; user++)
            Await(Connection.SendFollowRequest(Ulid.NewUlid(new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero), [0, 0, 0, 0, 0, 0, 0, 0, 0, user])));
        Clock.Ahead += TimeSpan.FromMinutes(5);
    }

    void OpenMap()
    {
        Doors.SkipsNotices = true;
        SignIn(SceneNames.Map);
        AwaitMapAfter(null);
        KilnSceneManager.Instance.Adopt(SceneNames.Map);
    }

    /// <summary>
    /// The old map stays loaded for a while after a warp has begun. Without the comparison the wait
    /// would end on it at once. With null, whichever map is loaded will do.
    /// </summary>
    void AwaitMapAfter(ZRMapMain? last) => StepUntil(() => ZRMapMain.Instance is { IsMapInitializeLoad: true } map && map != last && Locks == 0);
}
