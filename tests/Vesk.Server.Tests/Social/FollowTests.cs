/*
 * Tests what ties two users together: follow requests with their answers, what followers learn of
 * each other, and likes. A request goes from the sender's hub to the other user's key, and the
 * other answers with the sender's key, so most steps pass between the hubs of Anna and Ben. The
 * steps of a test build on one another and cannot be reordered. The limits on likes depend on the
 * day, which the test moves on with the server's clock.
 */
namespace Vesk.Server.Tests.Social;

public class FollowTests
{
    [Fact]
    public async Task Two_users_follow_each_other_after_a_request_and_a_yes()
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());

        var asked = (await anna.Hub.SendFollowRequest(ben.Key))!.FollowInfo!;
        Assert.Equal((ben.Key, FOLLOW_STATUS.Applying), (asked.Key, asked.FollowStatus));
        Assert.Equal(1, (await ben.Hub.GetMapMenuInformation())!.NewCounts!.FollowRequestCount);
        var request = Assert.Single((await ben.Hub.GetUnapprovedFollowRequestList())!.UserList!);
        // Ben answers with the key from his own list, which is the key of the user who asked.
        Assert.True((await ben.Hub.AllowUnapprovedFollowRequest(request.Key))!.Ok);
        // Restarting here shows that the accepted request is stored. Both must connect again
        // before their hubs are used.
        await server.Restart();
        await Task.WhenAll(anna.Connect(), ben.Connect());

        var followed = Assert.Single((await anna.Hub.GetFollowList())!.UserList!);
        Assert.Equal((ben.Key, FOLLOW_STATUS.Follow, true), (followed.Key, followed.FollowStatus, followed.NewFlag));
        // One yes makes the tie mutual: Ben has Anna in his list without having asked her.
        Assert.Equal(anna.Key, Assert.Single((await ben.Hub.GetFollowList())!.UserList!).Key);
        Assert.Empty((await ben.Hub.GetUnapprovedFollowRequestList())!.UserList!);
        Assert.Equal(FOLLOW_STATUS.Follow, (await anna.Hub.GetUserDetail(ben.Key))!.OtherUserState!.FollowStatus);

        // Gives Ben something to be told about. The topic's Rank is then the Ability of the same
        // master row.
        await ben.Hub.TestAddFriendPlayer(ben.Key, server.World.Master.Players.Rows[2].MasterId);
        var topic = (await anna.Hub.GetFollowUserTopic(ben.Key, 5))!.TopicList![0];
        Assert.Equal((TOPIC_TYPE.FriendPlayer, server.World.Master.Players.Rows[2].Ability), (topic.Type, topic.Rank));
        Assert.Contains("has won", (await anna.Hub.GetChatInformation2(0, new()))!.NotificationList![^1].Message);

        // One side is enough to end it for both: Ben's list is empty too, and Anna's topics are
        // closed to him.
        Assert.True((await anna.Hub.RemoveFollow(ben.Key))!.Ok);
        Assert.Empty((await ben.Hub.GetFollowList())!.UserList!);
        Assert.Equal(ERROR_CODE.UserFollowDataIsNotFound, (await ben.Hub.GetFollowUserTopic(anna.Key, 5))!.ErrorCode);
    }

    [Fact]
    public async Task Requests_can_be_taken_back_and_refused_but_not_made_up()
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());

        Assert.Equal(ERROR_CODE.UserFollowSelfFollow, (await anna.Hub.SendFollowRequest(anna.Key))!.ErrorCode);
        Assert.Equal(ERROR_CODE.UserIsNotFound, (await anna.Hub.SendFollowRequest(Ulid.MaxValue))!.ErrorCode);
        Assert.Equal(ERROR_CODE.UserFollowApplyingDataIsNotFound, (await anna.Hub.AllowUnapprovedFollowRequest(ben.Key))!.ErrorCode);

        await anna.Hub.SendFollowRequest(ben.Key);
        // The request exists now, but it waits for Ben. Anna, who sent it, cannot say yes in his
        // place.
        Assert.Equal(ERROR_CODE.UserFollowApplyingDataIsNotFound, (await anna.Hub.AllowUnapprovedFollowRequest(ben.Key))!.ErrorCode);
        Assert.True((await anna.Hub.RemoveFollowRequest(ben.Key))!.Ok);
        // A request that was taken back is gone for the receiver as well, so there is nothing left
        // to refuse.
        Assert.False((await ben.Hub.RejectUnapprovedFollowRequest(anna.Key))!.Ok);
        // Taking a request back does not bar a new one, which is needed here so that Ben has
        // something to refuse.
        await anna.Hub.SendFollowRequest(ben.Key);
        Assert.True((await ben.Hub.RejectUnapprovedFollowRequest(anna.Key))!.Ok);

        Assert.Empty((await anna.Hub.GetFollowRequestList())!.UserList!);
        Assert.Empty((await anna.Hub.GetFollowList())!.UserList!);
    }

    [Fact]
    public async Task Likes_are_limited_by_day_and_by_user()
    {
        await using var server = await TestServer.Start();
        var anna = await server.Join();
        var others = new List<TestPlayer>();
        // Ten users take up the ten likes of a day, and the eleventh is there to meet the limit.
        for (var i = 0; i < 11; i++)
            others.Add(await server.Join());

        var first = await anna.Hub.SendNice(others[0].Key);
        Assert.Equal((1, 9, 10), (first!.TotalNice, first.RemainNice, first.MaxCount));
        Assert.Equal(ERROR_CODE.UserSendNiceMultiple, (await anna.Hub.SendNice(others[0].Key))!.ErrorCode);
        // Liking oneself is answered as if the user did not exist.
        Assert.Equal(ERROR_CODE.UserIsNotFound, (await anna.Hub.SendNice(anna.Key))!.ErrorCode);
        // The range covers indexes 1 to 9, nine likes, which with the first make ten. The two
        // refused attempts above must not count, or the last of these would fail.
        foreach (var other in others[1..10])
            Assert.True((await anna.Hub.SendNice(other.Key))!.Ok);
        Assert.Equal(ERROR_CODE.UserSendNiceLimitOfDay, (await anna.Hub.SendNice(others[10].Key))!.ErrorCode);

        // A day later both limits are lifted. TotalNice is 2 because it counts the likes others[0]
        // has received; Anna has sent eleven by now.
        server.Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal(2, (await anna.Hub.SendNice(others[0].Key))!.TotalNice);
    }
}
