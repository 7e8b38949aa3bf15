/*
 * Checks how missions count what the user does, pay out and start again. Deeds are done through
 * the hub, or counted directly in the world where a test needs many, and the result is read with
 * Find, StateOf and ListDaily. A mission goes from Start to Accomplish when its count is reached
 * and to Complete when its reward is collected. Daily missions return to Start at 16:00 UTC, so
 * several tests set the server's clock before they act. Rewards that were not collected or do not
 * fit go to the present box.
 */
using Vesk.Server.Tests.Duels;
using Vesk.Server.Tests.Stadiums;

namespace Vesk.Server.Tests.Economy;

public class MissionTests
{
    const long LoginMission = 100000000;
    const long NiceMission = 200000005;

    [Fact]
    public async Task A_mission_follows_what_the_user_does_and_pays_once()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        Assert.Equal(MISSION_STATUS.Start, (await Find(player, MISSION_TYPE.Tutorial, LoginMission)).Status);
        // The mission exists but is not accomplished, so there is no reward to fetch yet.
        Assert.Equal(ERROR_CODE.RewardIsNotFound, (await player.Hub.GetMissionReward(LoginMission))!.ErrorCode);

        await player.Hub.CheckLoginBonus();
        var done = await Find(player, MISSION_TYPE.Tutorial, LoginMission);
        Assert.Equal((MISSION_STATUS.Accomplish, 1), (done.Status, done.Progress));
        Assert.True(await IsTold());
        // Counted after the login bonus, so that whatever the bonus itself gave is not taken for
        // the mission's reward.
        var balls = server.World.Do(player.Key, call => call.CountItem(10001));
        Assert.True((await player.Hub.GetMissionReward(LoginMission))!.Ok);
        Assert.False((await player.Hub.GetMissionReward(LoginMission))!.Ok);
        // Restarting after the payment shows that the mission's state and the items paid are kept
        // by more than the memory of the running server.
        await server.Restart();
        await player.Connect();

        Assert.Equal(MISSION_STATUS.Complete, (await Find(player, MISSION_TYPE.Tutorial, LoginMission)).Status);
        Assert.Equal(balls + done.Rewards![0].Amount, server.World.Do(player.Key, call => call.CountItem(10001)));
        // The line shown while the reward was waiting disappears once it is collected.
        Assert.False(await IsTold());

        async Task<bool> IsTold() =>
            (await player.Hub.GetChatInformation2(0, new()))!.NotificationList!.Any(line => line.Message == "First step taken: “Collect a login bonus”.");
    }

    [Fact]
    public async Task Daily_missions_begin_anew_each_day()
    {
        await using var server = await TestServer.Start();
        var (player, friend) = (await server.Join(), await server.Join());
        // The second pass expects the same start values, which proves that a day's advance clears
        // both progress and the collected state.
        for (var day = 0; day < 2; day++)
        {
            Assert.Equal((MISSION_STATUS.Start, 0), await StateOf(player, NiceMission));
            await player.Hub.SendNice(friend.Key);
            Assert.Equal((MISSION_STATUS.Accomplish, 1), await StateOf(player, NiceMission));
            // The same deed also counts for this mission, which needs more than one and therefore
            // stays open.
            Assert.Equal((MISSION_STATUS.Start, 1), await StateOf(player, 200000008));
            // A mission with a waiting reward is listed first, and after collection it moves to
            // the end.
            Assert.Equal(NiceMission, (await ListDaily(player))[0].MissionId);
            // A dry run succeeds but pays nothing: the state is unchanged until the call is made
            // without it.
            Assert.True((await player.Hub.GetAllMissionReward(MISSION_TYPE.Daily, dryRun: true))!.Ok);
            Assert.Equal((MISSION_STATUS.Accomplish, 1), await StateOf(player, NiceMission));
            Assert.True((await player.Hub.GetAllMissionReward(MISSION_TYPE.Daily, dryRun: false))!.Ok);
            Assert.Equal((MISSION_STATUS.Complete, 1), await StateOf(player, NiceMission));
            Assert.Equal(NiceMission, (await ListDaily(player))[^1].MissionId);
            server.Clock.Advance(TimeSpan.FromDays(1));
        }
    }

    [Fact]
    public async Task The_day_of_missions_ends_at_four_in_the_afternoon()
    {
        await using var server = await TestServer.Start();
        var (player, friend) = (await server.Join(), await server.Join());
        // Ten to four on the next date, which is later than the current time whatever hour the
        // clock started at.
        server.Clock.SetTo(server.Clock.GetUtcNow().UtcDateTime.Date.AddDays(1).AddHours(15).AddMinutes(50));
        await player.Hub.SendNice(friend.Key);
        Assert.Equal((MISSION_STATUS.Accomplish, 1), await StateOf(player, NiceMission));
        server.Clock.Advance(TimeSpan.FromMinutes(10));
        // At exactly 16:00 the new day has already begun, so the boundary belongs to the next day.
        Assert.Equal((MISSION_STATUS.Start, 0), await StateOf(player, NiceMission));
    }

    /// <summary>Whether the user does the same again before anybody looks, waits on the map, or comes back much later.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(0, false)]
    [InlineData(40, false)]
    public async Task Rewards_of_a_day_that_nobody_collected_go_to_the_presents_once(int daysLater, bool doesItAgain)
    {
        await using var server = await TestServer.Start();
        var (player, friend, other) = (await server.Join(), await server.Join(), await server.Join());
        server.Clock.SetTo(server.Clock.GetUtcNow().UtcDateTime.Date.AddDays(1).AddHours(15).AddMinutes(50));
        await player.Hub.SendNice(friend.Key);
        var reward = (await Find(player, MISSION_TYPE.Daily, NiceMission)).Rewards![0];
        // Looking while the day still runs must not move the reward into the box.
        await player.Hub.GetChatInformation2(0, new());
        Assert.Empty((await player.Hub.GetPresentBoxList())!.ItemList!);

        // The ten minutes reach the end of the mission day, and daysLater adds whole days on top.
        server.Clock.Advance(TimeSpan.FromDays(daysLater) + TimeSpan.FromMinutes(10));
        // Without a look in between, this deed falls on the new day. It must count there and must
        // not swallow the reward of the day before.
        if (doesItAgain) await player.Hub.SendNice(other.Key);
        // Reading the chat information delivers what is due. The second look shows that it is not
        // delivered twice.
        for (var look = 0; look < 2; look++)
            await player.Hub.GetChatInformation2(0, new());

        var present = Assert.Single((await player.Hub.GetPresentBoxList())!.ItemList!);
        Assert.Equal(((int)reward.Type, reward.Id, reward.Amount, "From your daily missions"), ((int)present.Type, present.Id, present.Number, present.Message!.EN));
        // The deed done again already fulfils the new day's mission, while without it the mission
        // stands at Start.
        Assert.Equal(doesItAgain ? MISSION_STATUS.Accomplish : MISSION_STATUS.Start, (await StateOf(player, NiceMission)).Status);
        // Without a second deed there is no second reward to follow.
        if (!doesItAgain) return;

        // The next day's joins it in the box, and is told as well.
        server.Clock.Advance(TimeSpan.FromDays(1));
        // Single also demands that the two deliveries share one notice. Its time, checked below,
        // must be that of the later delivery, or the user would see an old one.
        var told = (await player.Hub.GetChatInformation2(0, new()))!.NotificationList!.Single(notice => notice.NotificationValue!.NotificationType == NOTIFICATION_TYPE.NewUserPresentBox);
        // Equal presents are merged into one entry whose number adds up, so two days give one row
        // with twice the amount.
        Assert.Equal(2 * reward.Amount, Assert.Single((await player.Hub.GetPresentBoxList())!.ItemList!).Number);
        Assert.True(told.CreateTime > server.Clock.GetUtcNow().UtcDateTime.AddMinutes(-1));
    }

    [Fact]
    public async Task Rewards_that_find_no_room_wait_with_the_presents()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        // Ten wins are counted directly, without playing the duels.
        server.World.Do(player.Key, call => call.Count(Deed.DuelWon, 10));
        // Fills the bag, so that rewards which are items find no place in it.
        await player.Hub.TestSetUserItem(player.Key, 10001, 3000);

        // Awards need no room; the flags of the first friend players do.
        var awards = await player.Hub.GetAllMissionReward(MISSION_TYPE.Achievements, dryRun: false);
        var flags = await player.Hub.GetAllMissionReward(MISSION_TYPE.Position, dryRun: false);

        var presents = (await player.Hub.GetPresentBoxList())!.ItemList!;
        Assert.NotEmpty(presents);
        // Both calls succeed. NeedBag is 0 for the awards, and for the flags it equals the number
        // of items that went to the present box.
        Assert.Equal((true, 0, true, presents.Sum(present => present.Number)), (awards!.Ok, awards.NeedBag, flags!.Ok, flags.NeedBag));
        // The missions count as collected although their rewards are still waiting in the box, so
        // they cannot be paid again.
        Assert.DoesNotContain((await player.Hub.GetMissionProgressList(MISSION_TYPE.Position, 0, -1))!.MissionList!, mission => mission.Status == MISSION_STATUS.Accomplish);
        var emblems = (await player.Hub.GetEmblemList(EMBLEM_TYPE.None, EMBLEM_RANK.None))!.EmblemList!;
        Assert.Contains(emblems, emblem => emblem.Name!.EN == "Sunday League");
    }

    [Fact]
    public async Task Teams_of_eleven_open_when_all_first_steps_are_done()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        Assert.False((await player.Hub.GetUserDetail(default))!.UserState!.IsEnabledGame11);

        // Counts the deed of each first step once. Where two steps share a deed, it is counted
        // twice.
        server.World.Do(player.Key, call => server.World.Missions.FindAll(mission => mission.Type == MISSION_TYPE.Tutorial).ForEach(mission => call.Count(mission.Deed)));
        await player.Hub.GetAllMissionReward(MISSION_TYPE.Tutorial, dryRun: false);

        Assert.True((await player.Hub.GetUserDetail(default))!.UserState!.IsEnabledGame11);
    }

    /// <summary>With the calls that the game makes, and nothing counted by hand.</summary>
    [Fact]
    public async Task First_steps_and_the_missions_of_a_day_end_by_doing_them()
    {
        const int cpBooster = 10021, eliteSupporter = 10019, flag = 100949, checkInBooster = 60001, candy = 10024;
        await using var server = await TestServer.Start();
        var (player, friend) = (await server.Join(), await server.Join());
        // An hour after the change at 16:00, so the eleven minutes that pass below stay within one
        // mission day.
        server.Clock.SetTo(server.Clock.GetUtcNow().UtcDateTime.Date.AddDays(1).AddHours(17));
        // Nine of each cover the five games, which use up a booster and an energy item every time.
        foreach (var item in new[] { Games.EnergyBall, Games.RedHighEnergy, cpBooster, eliteSupporter, flag, checkInBooster, candy })
            server.World.Do(player.Key, call => call.GiveItem(item, 9));
        var hub = player.Hub;

        await hub.CheckLoginBonus();
        await hub.GetMyPage();
        var cards = (await hub.GetMyFriendMenu())!.FriendListResponse!.FriendList!;
        await hub.UpdateGameDeck(DECK_TYPE.Challenger, new() { Players = [new() { PlayerType = DUEL_PLAYER_TYPE.User }, Card(cards[0]), Card(cards[1])] });
        // The request has to be there before the player can allow it.
        await friend.Hub.SendFollowRequest(player.Key);
        await hub.AllowUnapprovedFollowRequest(friend.Key);
        await hub.SendNice(friend.Key);

        var home = await player.Home();
        // At this level the stadium offers a skill to train, which the last steps need.
        await hub.TestSetStadiumLevel(home, 5);
        var place = (await hub.GetStadiumDetailData(home))!.Locations![0];
        // Eleven reports, each 0.002 degrees of latitude or about 220 metres further, make a walk
        // of some 2.2 kilometres. The clock moves a minute per step, so the distance is spread
        // over time and not covered in one jump.
        for (var step = 0; step <= 10; step++)
        {
            await hub.GetTileStadiumsListWaiting(place.Latitude + step * 0.002, place.Longitude, true);
            server.Clock.Advance(TimeSpan.FromMinutes(1));
        }
        var stadiums = (await hub.GetTileStadiumsListWaiting(place.Latitude, place.Longitude, true))!.Tiles!.SelectMany(tile => tile.StadiumList!).Select(stadium => stadium.StadiumKey);
        // Four other stadiums and then home give five games. Home is taken out first so that it
        // cannot appear twice, and it comes last because the items and the training after the loop
        // are used there.
        foreach (var stadium in stadiums.Except([home]).Take(4).Append(home))
        {
            var opponent = await player.ChoosePlayer(server, stadium);
            var game = (await player.Challenge(stadium, opponent.PlayerKey)).GameKey;
            var match = (await hub.GameMatchStart(game, 1))!.MatchKey;
            // The keys are nested: a round needs the keys of its game and match, so the three are
            // started from the outside in and ended from the inside out.
            var round = (await hub.GameRoundStart(game, match, 1, new() { UseItems = [new() { ItemId = cpBooster, Number = 1 }] }))!.RoundKey;
            var used = new GameUseItems { UseItems = [new() { ItemId = Games.RedHighEnergy, Number = 1 }] };
            await hub.GameRoundEnd(game, match, round, GAME_RESULT_STATUS.Win, used, new() { UserShoot = new() { Timing = TIMING_TYPE.Perfect } });
            await hub.GameMatchEnd(game, match);
            await hub.GameSessionEnd(game);
        }

        foreach (var item in new[] { eliteSupporter, flag, checkInBooster }) await hub.UseItemOnStadium(home, new() { ItemId = item, Number = 1 });
        await hub.UseItemOnMap(new() { ItemId = candy, Number = 1 });
        var skills = (await hub.GetSpecialSkillTrainingList(home))!.RankList!.SelectMany(rank => rank.RedSkills!.Concat(rank.BlueSkills!).Concat(rank.YellowSkills!));
        // Starts without items and ends with a modest 10 points, so the training counts without
        // the skill having to be finished.
        var training = await hub.StartSpecialSkillTraining(home, skills.First(skill => skill.Status == CAN_TRAINING_STATUS.Ok).SpecialSkillId, new());
        await hub.EndSpecialSkillTraining(training!.TrainingKey, 10);

        foreach (var type in new[] { MISSION_TYPE.Tutorial, MISSION_TYPE.Daily })
        {
            // Nothing is collected in this test, so Accomplish is the state to expect, and
            // anything else counts as open.
            var open = (await hub.GetMissionProgressList(type, -1, -1))!.MissionList!.Where(mission => mission.Status != MISSION_STATUS.Accomplish);
            // Comparing titles and progress instead of a count makes a failure name the missions
            // that are still open.
            Assert.Empty(open.Select(mission => $"{mission.Title!.EN} {mission.Progress}"));
        }

        static DeckPlayerValue Card(FriendPlayer card) => new() { PlayerType = DUEL_PLAYER_TYPE.FriendPlayer, PlayerKey = card.FriendKey };
    }

    static async Task<MissionProgressValue[]> ListDaily(TestPlayer player) => (await player.Hub.GetMissionProgressList(MISSION_TYPE.Daily, -1, -1))!.MissionList!;

    /// <summary>
    /// Single throws when the mission is missing from the list of that type, so a wrong type fails
    /// here and not in a later comparison.
    /// </summary>
    static async Task<MissionProgressValue> Find(TestPlayer player, MISSION_TYPE type, long mission) =>
        (await player.Hub.GetMissionProgressList(type, -1, -1))!.MissionList!.Single(row => row.MissionId == mission);

    /// <summary>
    /// Looks among the daily missions, so an id of another type makes Find throw. The pair lets a
    /// test compare status and progress in one step.
    /// </summary>
    static async Task<(MISSION_STATUS Status, int Progress)> StateOf(TestPlayer player, long mission)
    {
        var row = await Find(player, MISSION_TYPE.Daily, mission);
        return (row.Status, row.Progress);
    }
}
