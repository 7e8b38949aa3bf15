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
        Assert.Equal(ERROR_CODE.RewardIsNotFound, (await player.Hub.GetMissionReward(LoginMission))!.ErrorCode);

        await player.Hub.CheckLoginBonus();
        var done = await Find(player, MISSION_TYPE.Tutorial, LoginMission);
        Assert.Equal((MISSION_STATUS.Accomplish, 1), (done.Status, done.Progress));
        var balls = server.World.Do(player.Key, call => call.CountItem(10001));
        Assert.True((await player.Hub.GetMissionReward(LoginMission))!.Ok);
        Assert.False((await player.Hub.GetMissionReward(LoginMission))!.Ok);
        await server.Restart();
        await player.Connect();

        Assert.Equal(MISSION_STATUS.Complete, (await Find(player, MISSION_TYPE.Tutorial, LoginMission)).Status);
        Assert.Equal(balls + 10, server.World.Do(player.Key, call => call.CountItem(10001)));
        var news = (await player.Hub.GetChatInformation2(0, new()))!.NotificationList!;
        Assert.Contains(news, line => line.Message == "First step taken: Collect a login bonus.");
    }

    [Fact]
    public async Task Daily_missions_begin_anew_each_day()
    {
        await using var server = await TestServer.Start();
        var (player, friend) = (await server.Join(), await server.Join());
        for (var day = 0; day < 2; day++)
        {
            Assert.Equal((MISSION_STATUS.Start, 0), await StateOf(player, NiceMission));
            await player.Hub.SendNice(friend.Key);
            Assert.Equal((MISSION_STATUS.Accomplish, 1), await StateOf(player, NiceMission));
            Assert.Equal((MISSION_STATUS.Start, 1), await StateOf(player, 200000008));
            Assert.True((await player.Hub.GetAllMissionReward(MISSION_TYPE.Daily, dryRun: true))!.Ok);
            Assert.Equal((MISSION_STATUS.Accomplish, 1), await StateOf(player, NiceMission));
            Assert.True((await player.Hub.GetAllMissionReward(MISSION_TYPE.Daily, dryRun: false))!.Ok);
            Assert.Equal((MISSION_STATUS.Complete, 1), await StateOf(player, NiceMission));
            server.Clock.Advance(TimeSpan.FromDays(1));
        }
    }

    [Fact]
    public async Task The_day_of_missions_ends_at_four_in_the_afternoon()
    {
        await using var server = await TestServer.Start();
        var (player, friend) = (await server.Join(), await server.Join());
        server.Clock.SetTo(server.Clock.GetUtcNow().UtcDateTime.Date.AddDays(1).AddHours(15).AddMinutes(50));
        await player.Hub.SendNice(friend.Key);
        Assert.Equal((MISSION_STATUS.Accomplish, 1), await StateOf(player, NiceMission));
        server.Clock.Advance(TimeSpan.FromMinutes(10));
        Assert.Equal((MISSION_STATUS.Start, 0), await StateOf(player, NiceMission));
    }

    [Fact]
    public async Task All_rewards_come_together_or_not_at_all()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        server.World.Do(player.Key, call => call.Count(Deed.DuelWon, 10));
        await player.Hub.TestSetUserItem(player.Key, 10001, 3000);
        var count = (await player.Hub.GetMapMenuInformation())!.NewCounts!.MissionCount;

        // Awards need no room; the flags of the first friend players do.
        Assert.True((await player.Hub.GetAllMissionReward(MISSION_TYPE.Achievements, dryRun: false))!.Ok);
        var refused = await player.Hub.GetAllMissionReward(MISSION_TYPE.Position, dryRun: false);

        Assert.Equal(ERROR_CODE.UserItemLimitOfItemTotalCount, refused!.ErrorCode);
        Assert.Equal(count - 1, (await player.Hub.GetMapMenuInformation())!.NewCounts!.MissionCount);
        var emblems = (await player.Hub.GetEmblemList(EMBLEM_TYPE.None, EMBLEM_RANK.None))!.EmblemList!;
        Assert.Contains(emblems, emblem => emblem.Name!.EN == "Sunday League");
    }

    [Fact]
    public async Task Teams_of_eleven_open_when_all_first_steps_are_done()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        Assert.False((await player.Hub.GetUserDetail(default))!.UserState!.IsEnabledGame11);

        server.World.Do(player.Key, call => server.World.Missions.FindAll(mission => mission.Type == MISSION_TYPE.Tutorial).ForEach(mission => call.Count(mission.Deed)));
        await player.Hub.GetAllMissionReward(MISSION_TYPE.Tutorial, dryRun: false);

        Assert.True((await player.Hub.GetUserDetail(default))!.UserState!.IsEnabledGame11);
    }

    static async Task<MissionProgressValue> Find(TestPlayer player, MISSION_TYPE type, long mission) =>
        (await player.Hub.GetMissionProgressList(type, -1, -1))!.MissionList!.Single(row => row.MissionId == mission);

    static async Task<(MISSION_STATUS Status, int Progress)> StateOf(TestPlayer player, long mission)
    {
        var row = await Find(player, MISSION_TYPE.Daily, mission);
        return (row.Status, row.Progress);
    }
}
