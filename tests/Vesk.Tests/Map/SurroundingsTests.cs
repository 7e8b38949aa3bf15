/*
 * Tests the open map in play: stadiums that grow, rivals at the gate, daylight, the ways into
 * other scenes and what happens when the clock goes back. OpenMap signs in and waits until
 * ZRMapMain has finished loading; it has to come before anything that touches the map. From there
 * the tests walk by moving DeviceLocation.Walker, pass time through Clock.Ahead, and feed stadiums
 * in with SetNewInfo. The real server sends news as well, so helpers repeat their own until it has
 * arrived.
 */
using System.Numerics;
using Kiln;
using Vesk.Content.Scenery;
using Vesk.Contract;
using Vesk.Map;

namespace Vesk.Tests.Map;

/// <summary>What the map shows of the user, and of the things around.</summary>
public sealed class SurroundingsTests : UserTest
{
    /// <summary>
    /// Below ten metres one decimal stays, above it whole metres do, and from 999 kilometres on the
    /// text grows no further. Replace evens out languages that write a decimal comma.
    /// </summary>
    [Theory]
    [InlineData(0, "0m")]
    [InlineData(5.5, "5.5m")]
    [InlineData(12.3, "12m")]
    [InlineData(1050, "1km")]
    [InlineData(1234, "1.2km")]
    [InlineData(2980, "3km")]
    [InlineData(1500000, "999km")]
    public void Distances_are_short(double metres, string text) => Assert.Equal(text, LocationUtility.GetDistanceStringMeter(metres).Replace(',', '.'));

    [Theory]
    [InlineData(4.9, false)]
    [InlineData(5.1, true)]
    public void Whoever_moves_faster_than_18_kilometres_an_hour_does_not_walk(double speed, bool isTooFast)
    {
        // 18 kilometres an hour are 5 metres a second, so the two speeds lie just below and just
        // above the limit.
        var speedometer = new Speedometer();
        var warnings = 0;
        // Ten seconds at sixty frames; the speed is turned into degrees of latitude at 111195
        // metres each, so 5.1 m/s makes 51 metres in all.
        for (var frame = 0; frame < 600; frame++)
            if (speedometer.IsTooFast(new(50 + speed * frame / 60 / 111195, 179.9999), frame / 60.0)) warnings++;
        Assert.Equal(isTooFast, warnings > 0);
    }

    [Fact]
    public void A_booster_is_seen_from_near_and_a_stadium_grows_only_before_the_users_eyes()
    {
        OpenMap();
        var map = ZRMapMain.Instance!;
        // 0.0015 degrees north is about 167 metres from the user, too far for the booster's effect
        // to be seen.
        var (place, key) = (new LatLng(map.LatLng.Latitude + 0.0015, map.LatLng.Longitude), Ulid.NewUlid());
        Tell(4);
        var icon = map.Stadiums.Find(key)!;
        // Grade 5 is known from here on, but the model must still be that of grade 4, since nobody
        // is near enough to see it grow.
        Tell(5);
        Step(60);
        Assert.Equal((0, StadiumModels.Mesh(4, false)), (Count(), Model()));
        Assert.Equal(StadiumModels.TintOf(POWER_TYPE_FLAG.Blue), icon.Actor.Find("HexagonZone")?.Get<MeshRenderer>()?.Tint);

        // Now about 78 metres away: the particles start, and the model changes to grade 5.
        DeviceLocation.Walker.MoveTo(place.Latitude - 0.0007, place.Longitude);
        StepUntil(() => Count() > 0 && Model() == StadiumModels.Mesh(5, false));
        DeviceLocation.Walker.MoveTo(place.Latitude - 0.0015, place.Longitude);
        StepUntil(() => Count() == 0);
        Assert.Empty(Errors);

        // Counts as zero too when the effect has not been built yet.
        int Count() => icon.Actor.Find("Effect")?.Get<ParticleSystem>()?.Count ?? 0;

        Mesh? Model() => icon.Actor.Find("StadiumModelWrap/Model")!.Get<MeshRenderer>()!.Mesh;

        void Tell(int grade)
        {
            var boosted = new StadiumItemInfo { CheckInBoostRank = ITEM_RANK_COLOR.Platinum, CheckinBoostSize = ITEM_SIZE_ID.S, CheckInBoostRemain = 1 };
            // What the server tells at the same moment may take its place.
            do
            {
                map.Stadiums.SetNewInfo([new() { StadiumKey = key, Type = STADIUM_TYPE.UserStadium, PowerFlag = POWER_TYPE_FLAG.Blue, Grade = grade, Level = grade * 10, Latitude = place.Latitude, Longitude = place.Longitude, StadiumItemInfo = boosted }], _ => 0);
                // New information is placed over several steps, and Find may give an old state
                // until that is done.
                StepUntil(() => !map.Stadiums.IsPlacing);
            }
            while (map.Stadiums.Find(key)?.Information.Grade != grade);
        }
    }

    [Fact]
    public void Rivals_keep_their_places_while_others_come_and_go()
    {
        OpenMap();
        var map = ZRMapMain.Instance!;
        var (place, key) = (new LatLng(map.LatLng.Latitude + 0.0007, map.LatLng.Longitude), Ulid.NewUlid());
        var rivals = Enumerable.Range(0, 5).Select(_ => new ChallengerUserInfo { ChallengerKey = Ulid.NewUlid(), Name = "Sofia" }).ToArray();
        var first = Tell(0, 1, 2);
        // Rival 1 stands at index 0 of this call but must be where he was in the first, although 0
        // and 2 have left and 3 has come.
        Assert.Equal(first[1], Tell(1, 3)[0]);
        // Rival 4 must take a free place, not one where 3 or 1 already stands.
        Assert.Equal(3, Tell(4, 3, 1).Distinct().Count());

        Vector3[] Tell(params int[] present)
        {
            var told = new StadiumInfomation { StadiumKey = key, Type = STADIUM_TYPE.UserStadium, Grade = 3, Level = 30, Latitude = place.Latitude, Longitude = place.Longitude, ChallengerList = [.. present.Select(i => rivals[i])] };
            // Repeats until the list has the told length. That is enough to know it from the one
            // before, as the three calls tell 3, 2 and 3 rivals.
            do
            {
                map.Stadiums.SetNewInfo([told], _ => 0);
                StepUntil(() => !map.Stadiums.IsPlacing);
            }
            while (map.Stadiums.Find(key)?.Information.ChallengerList.Length != present.Length);
            Step(2);
            var standing = map.Stadiums.Find(key)!.Actor.AllInChildren<MapStreetBattleController>().ToDictionary(figure => figure.UserInfo.ChallengerKey, figure => figure.Transform.LocalPosition);
            // In the order of the arguments, not of the figures in the scene, so callers can use
            // the index of what they passed.
            return [.. present.Select(i => standing[rivals[i].ChallengerKey])];
        }
    }

    [Fact]
    public void With_a_candy_the_map_opens_in_the_light_of_its_place()
    {
        OpenMap();
        // Kept to tell the old map from the new one, because Instance may still give the old one
        // while the scene changes.
        var last = ZRMapMain.Instance!;
        // Brings the local clock to noon: at 15 h it adds 21 hours, at 9 h it adds 27 % 24 = 3.
        Clock.Ahead += TimeSpan.FromHours((36 - Time.Clock.GetLocalNow().TimeOfDay.TotalHours) % 24);
        WorldManager.Instance!.SetMovingCandyTime(Time.UtcNow.AddMinutes(30));
        KilnSceneManager.Instance.LoadScene(SceneNames.Map, isAdditive: false);
        StepUntil(() =>
        {
            if (ZRMapMain.Instance is not { } map || map == last) return false;
            // Checked inside the wait, so a map that opened at night and turned to day while
            // loading would fail as well.
            Assert.NotEqual(DayNightType.Night, map.DayNight);
            return map.IsMapInitializeLoad;
        });
    }

    [Fact]
    public void Enter_goes_in_at_the_gate_where_the_user_stands()
    {
        Scenes.Learn(new Bare(SceneNames.StadiumMenu));
        OpenMap();
        var map = ZRMapMain.Instance!;
        StepUntil(() => map.Stadiums.Icons.Any() && Locks == 0);
        // Away from any gate, Enter must start nothing.
        Press();
        Assert.False(Scenes.First<MapUIController>()!.Errand.IsBusy);
        var gate = map.Stadiums.Icons.First();
        DeviceLocation.Walker.MoveTo(gate.Place.Latitude, gate.Place.Longitude);
        var name = Scenes.First<SetWorldCurrentStadiumName>()!;
        // The name window shows that the user is now at the gate; input must also be unlocked
        // before Enter can work.
        StepUntil(() => name.Window.IsOpen() && Locks == 0);
        Assert.Equal(gate.Information.Name, name.StadiumName.Text);
        Press();
        StepUntil(() => Scenes.IsLoaded(SceneNames.StadiumMenu));
        Assert.Equal(gate.Information.StadiumKey, WorldManager.GetCurrentStadiumInfo().StadiumKey);

        // A step between down and up gives the program a frame in which the key is held.
        void Press()
        {
            Keys.KeyDown(Key.Enter);
            Step();
            Keys.KeyUp(Key.Enter);
            Step();
        }
    }

    [Fact]
    public void A_button_waits_for_the_page_before_but_never_for_the_way_into_a_battle()
    {
        Scenes.Learn(new Bare(SceneNames.ChallengerBattleMenu));
        OpenMap();
        var (map, hud, finger) = (ZRMapMain.Instance!, Scenes.First<MapUIController>()!, new TestPointer(() => Step()));
        StepUntil(() => hud.IsFree && Locks == 0);
        var page = new TaskCompletionSource();
        // The errand lasts as long as this task, so the HUD stays busy until the test ends the
        // page.
        hud.Errand.Begin(() => hud.Own(page.Task));
        finger.Click(hud.MainMenuButton);
        Step(60);
        // The click is held back but not lost: once the page is done, the main menu opens without
        // another one.
        Assert.False(Scenes.IsLoaded(SceneNames.MainMenu));
        page.SetResult();
        StepUntil(() => Scenes.IsLoaded(SceneNames.MainMenu));
        KilnSceneManager.Instance.UnloadScene(SceneNames.MainMenu).Forget();

        StepUntil(() => hud.IsFree && Locks == 0);
        var challenger = Challenge();
        // Aims one unit above the figure's foot, so that the tap meets the body and not the
        // ground.
        var seen = map.MapOrbit.MainCamera.WorldToScreen(challenger.Transform.Position + new Vector3(0, 1, 0));
        finger.Press(new Vector2(seen.X, seen.Y));
        finger.Release();
        StepUntil(() => map.IsSettingOut);
        // This click comes when the user is already on his way into the battle, and here it has to
        // be dropped, not kept for later.
        finger.Click(hud.MainMenuButton);
        StepUntil(() => Scenes.IsLoaded(SceneNames.ChallengerBattleMenu));
        KilnSceneManager.Instance.UnloadScene(SceneNames.ChallengerBattleMenu).Forget();
        StepUntil(() => hud.IsFree);
        // Gives a click that was wrongly remembered time to open the menu after the battle scene
        // has gone.
        Step(60);
        Assert.False(Scenes.IsLoaded(SceneNames.MainMenu));
        Assert.Empty(Errors);

        MapStreetBattleController Challenge()
        {
            var place = map.LatLng;
            var rival = new ChallengerUserInfo { ChallengerKey = Ulid.NewUlid(), Name = "Sofia" };
            var stadium = new StadiumInfomation { StadiumKey = Ulid.NewUlid(), Type = STADIUM_TYPE.UserStadium, Grade = 3, Level = 30, Latitude = place.Latitude + 0.0002, Longitude = place.Longitude, ChallengerList = [rival] };
            MapStreetBattleController? found = null;
            StepUntil(() =>
            {
                // Told again whenever nothing is being placed, as news from the server may push
                // this stadium out before its rival appears.
                if (!map.Stadiums.IsPlacing) map.Stadiums.SetNewInfo([stadium], _ => 0);
                return (found = Scenes.All<MapStreetBattleController>().FirstOrDefault(figure => figure.UserInfo.ChallengerKey == rival.ChallengerKey)) != null;
            });
            Step(120);
            return found!;
        }
    }

    [Fact]
    public void The_best_footballer_is_shown_and_a_clock_that_is_set_back_ends_the_game()
    {
        OpenMap();
        var masters = MasterDataManager.Instance!.PlayerMasterList;
        var good = masters.Where(player => player.Ability == ABILITY_ID.S).ToArray();
        // Compares the highest MaxCp and not the player, since several may share it. Weaker
        // abilities are in the list too and must not win.
        Assert.Equal(good.Max(player => player.DuelParameter!.MaxCp), RarePlayerIcon.BestOf(masters.Where(player => player.Ability <= ABILITY_ID.S).Select(Present))!.DuelParameter!.MaxCp);
        // With nobody above CCC there is no footballer worth showing, and the answer is null.
        Assert.Null(RarePlayerIcon.BestOf(masters.Where(player => player.Ability <= ABILITY_ID.CCC).Select(Present)));

        WorldManager.Instance!.SetMovingCandyTime(Time.UtcNow.AddMinutes(30));
        // Twenty seconds back, with a candy running, is enough to bring up the message that leads
        // to the title.
        Clock.Ahead = TimeSpan.FromSeconds(-20);
        var message = GameText.GetText("systemMessage_error_returnToTitle");
        StepUntil(() => Dialogs.Instance!.Actor.AllInChildren<Label>().Any(label => label.Text == message));
        Step(60);
        Dialogs.Instance!.CloseDialog();
        // Kept, the candy would end the next run as well.
        StepUntil(() => WorldManager.Instance is { } world && world.CheckMovingCandyEnable() == MovingCandyState.None);

        static SimpleStadiumPlayer Present(MD_PlayerMaster player) => new() { MasterId = player.MasterId, Ability = player.Ability };
    }

    /// <summary>
    /// The notices are switched off before signing in, because their dialogs would lie over the map
    /// and take the input.
    /// </summary>
    void OpenMap()
    {
        Doors.SkipsNotices = true;
        SignIn(SceneNames.Map);
        StepUntil(() => ZRMapMain.Instance is { IsMapInitializeLoad: true });
        KilnSceneManager.Instance.Adopt(SceneNames.Map);
    }
}
