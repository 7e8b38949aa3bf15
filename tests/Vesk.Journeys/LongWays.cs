/*
 * Takes the user to gates by different ways and checks that each gate can be entered and left
 * again. Walk, Steer and Warp do the travelling; Visit needs the user to stand at a gate already
 * and ends with the map's menu button in sight. The steps share one map, one server connection and
 * one clock, so they wait for a state in the game before they go on, and their order can't be
 * changed freely. Both journeys end by asserting that no errors were collected.
 */
using System.Numerics;
using Kiln;
using Vesk.Api;
using Vesk.Contract;
using Vesk.Economy;
using Vesk.Map;
using Vesk.Stadium;
using Vesk.Town;

namespace Vesk.Journeys;

/// <summary>Through gates near and far: on foot, by joystick, at night, in another country, and while the server is away.</summary>
public sealed class LongWays : TimedJourney
{
    /// <summary>Metres a second, for whoever wants to get somewhere.</summary>
    const double Haste = 12;

    /// <summary>
    /// Read anew at each use, because a warp puts another instance in its place. A copy kept across
    /// a warp would still be the old map.
    /// </summary>
    static ZRMapMain Map => ZRMapMain.Instance!;

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <summary>
    /// Where the map has the user, which after a warp is not where the device is.
    /// </summary>
    static Place Here => new(Map.LatLng.Latitude, Map.LatLng.Longitude);

    [Fact]
    public void A_candy_leads_by_night_through_the_gates_of_other_towns_and_home_again()
    {
        Play(async () =>
        {
            // UseCandy gets its candy through a test call, so this server is turned on with tests
            // allowed.
            await TurnOn(allowsTests: true);
            await JoinIn();
            await Walk((await Gate.Nearest(Visitor)).Place);
            await Visit("On foot");

            // Asked this early because the yes takes some minutes, and Warp later needs somebody
            // who is followed.
            await Follow();
            // Moves the clock on to the next 22:00. At 15:00 that is (46 - 15) % 24 = 7 hours, at
            // 23:00 it is 23. Counting from 46 instead of 22 keeps the difference positive, as a
            // clock can't be skipped backwards here.
            Clock.Skip(TimeSpan.FromHours((46 - Clock.GetLocalNow().TimeOfDay.TotalHours) % 24));
            await Becomes(() => Map.DayNight == DayNightType.Night, "It never gets dark.");
            await UseCandy();
            await Steer();
            await Visit("By joystick");

            // The device stays where it is during a warp, so its position is the measure for how
            // far the map has gone: more than 100 kilometres.
            var device = new Place(DeviceLocation.Walker.Latitude, DeviceLocation.Walker.Longitude);
            await Warp("Warp");
            Assert.True(Here.DistanceTo(device) > 100_000, "That is no other country.");
            await Visit("In another country");
            await Warp("Home stadium");
            Assert.Equal(WorldManager.Instance!.UserDetail!.HomeStadium!.StadiumKey, (await Gate.Nearest(Visitor)).Information.StadiumKey);
            await Visit("At home");
        });
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void Whoever_walks_on_while_the_server_is_away_finds_stadiums_when_it_is_back()
    {
        Play(async () =>
        {
            await TurnOn();
            await JoinIn();
            var start = Here;
            await TurnOff();
            // 0.004 degrees of latitude are about 445 metres to the north, some 37 seconds at the
            // speed of Haste.
            await Walk(new(start.Latitude + 0.004, start.Longitude));
            Keep("Without a server");
            await TurnOn();
            // The user stands about 445 metres from the start by now, so an icon more than 1200
            // metres from the start is taken as one that came after the walk.
            await Becomes(() => Map.Stadiums.Icons.Any(icon => ZRMapMain.ToPlace(icon.Place).DistanceTo(start) > 1200), "Nothing new is seen.");
            await Walk((await Gate.Nearest(Visitor)).Place);
            await Visit("With the server again");
        });
        Assert.Empty(TakeErrors());
    }

    /// <summary>
    /// Gives the walker two points in time, the present position at 0 and the target at distance /
    /// Haste seconds, so 1200 metres take 100 seconds. It then waits for the map and not for the
    /// device, until less than a metre is left.
    /// </summary>
    async Task Walk(LatLng to)
    {
        var walker = DeviceLocation.Walker;
        var (latitude, longitude) = (walker.Latitude, walker.Longitude);
        walker.Follow(new(0, latitude, longitude), new(new Place(latitude, longitude).DistanceTo(ZRMapMain.ToPlace(to)) / Haste, to.Latitude, to.Longitude));
        await Becomes(() => Here.DistanceTo(ZRMapMain.ToPlace(to)) < 1, "He doesn't get there.");
    }

    /// <summary>Holds the joystick towards a stadium that isn't too near, until the user stands at its gate.</summary>
    async Task Steer()
    {
        // MinBy gives null as long as no icon is farther away than 150, so this wait is what
        // allows the "!" in the next step.
        await Becomes(() => Next() != null, "There is no other stadium.");
        var stadium = Next()!;
        var way = stadium.Transform.Position - Map.AvaterController.Position;
        // The angle is counted from the Z axis towards X, less the turn of the camera, because the
        // joystick works relative to the view. A stadium straight along X gives 90 degrees with an
        // unturned camera, so the stick is held 60 along the screen's X; with the camera at 90
        // degrees the angle is 0 and the stick is held 60 along its Y.
        var angle = MathF.Atan2(way.X, way.Z) - Map.MapOrbit.CurrentAngle * MathF.PI / 180;
        var hud = Scenes.First<MapUIController>()!;
        await Becomes(hud.MovingControllerEffect.Tweenable.IsOpen, "There is no joystick.");
        var (sin, cos) = MathF.SinCos(angle);
        var middle = hud.MapMovingController.Rect.ScreenCenter();
        // The direction is worked out once and not corrected on the way. The stick is held until
        // the stadium can be entered.
        Assert.True(await Visitor.Holds(middle + new Vector2(sin, cos) * 60, () => stadium.IsStadiumEnterable), "The joystick doesn't lead there.");

        static StadiumIcon? Next() => Map.Stadiums.Icons.Where(icon => Distance(icon) > 150).MinBy(Distance);

        static float Distance(StadiumIcon icon) => Vector3.Distance(icon.Transform.Position, Map.AvaterController.Position);
    }

    /// <summary>Enters the gate where the user stands, and leaves again.</summary>
    async Task Visit(string name)
    {
        await Gate.Touch(Visitor, () => Keep(name));
        await See("Check-in bonus");
        await Press("Close");
        // The pattern doesn't match null either, so this also waits while the scene is still
        // loading.
        await Becomes(() => Scenes.First<StadiumMenuController>() is { Figures.IsShown: true, Errand.IsBusy: false }, "Nobody stands there.");
        await PressIcon("close");
        await See("Menu");
        await ReadNotices();
    }

    async Task Warp(string button)
    {
        await Press("Warp");
        await Becomes(() => Scenes.First<WarpTargetPlayerInfo>() != null, "Nobody is followed.");
        // Remembered before the press that replaces the map. The old map has long been
        // initialized, so without this comparison the wait below would end at once.
        var last = Map;
        await Press(button);
        await See("Back");
        await Press("Warp");
        await Becomes(() => ZRMapMain.Instance is { IsMapInitializeLoad: true } map && map != last, "No other map opens.");
        await See("Menu");
        await ReadNotices();
    }

    /// <summary>Follows somebody who lives far away, and who says yes after some minutes.</summary>
    static async Task Follow()
    {
        var chat = await Server.SearchChatMessages(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, 0, 0);
        // The search can return the user too, who is passed over. First throws if nobody else is
        // there.
        await Server.SendFollowRequest(chat!.UserSimpleInfoList!.First(user => user.Key != Server.GetUserKey()).Key);
    }

    async Task UseCandy()
    {
        var candy = MasterDataManager.Instance!.ItemMasterList.First(item => item.ItemType == ITEM_TYPE.MovingCandy);
        await Server.TestSetUserItem(Server.GetUserKey(), candy.ItemId, 1);
        await Press("Menu");
        await Press("Bag");
        await Becomes(() => Scenes.First<ItemBoxController>() is { Room.Actor.ActiveSelf: true, Errand.IsBusy: false }, "The bag doesn't open.");
        // Calls the shelf's handler directly instead of touching the item. First throws if the
        // candy has not reached the user's own item list.
        Scenes.First<ItemBoxController>()!.Shelves.Chosen!(WorldManager.Instance!.UserInfomation.ItemBox.List.First(item => item.ItemId == candy.ItemId));
        await Press("Use");
        await See("Close");
        await Press("Close");
        await Becomes(() => Scenes.First<ItemBoxController>() is { Errand.IsBusy: false }, "The bag stays busy.");
        // Bag and menu are closed by the same icon, so the bag's scene has to be gone before the
        // icon is pressed again for the menu.
        await PressIcon("close");
        await Becomes(() => !Scenes.IsLoaded(SceneNames.ItemBox), "The bag doesn't close.");
        await PressIcon("close");
        await Becomes(() => Scenes.First<MapUIController>() is { IsCovered: false, Errand.IsBusy: false }, "The menu doesn't close.");
        await IsFree();
    }

    async Task Becomes(Func<bool> condition, string problem) => Assert.True(await Visitor.Waits(condition), problem);
}
