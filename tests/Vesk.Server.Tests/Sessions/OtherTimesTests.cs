namespace Vesk.Server.Tests.Sessions;

/// <summary>What was stored by another version of the game, or by another clock.</summary>
public class OtherTimesTests
{
    const long Unknown = 999_999_999_999;

    /// <summary>Whoever goes back a version owns things, and stands at places, that it doesn't know.</summary>
    [Fact]
    public async Task What_only_a_later_version_knows_locks_nobody_out_and_waits_for_it()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        server.World.Do(player.Key, call =>
        {
            var gone = call.Edit<Profile>().HomeStadium = Ulid.NewUlid();
            call.Documents.Edit<StadiumWeek>(StadiumWeek.KeyOf(gone, call.Week - 1)).Add(call.User, 5);
            call.Edit<FriendPlayers>().Cards.Add(new() { Key = Ulid.NewUlid(), MasterId = Unknown });
            call.SendPresent(PRESENT_TYPE.FriendPlayer, Unknown, 1);
            var game = call.Edit<DuelGame>();
            (game.Key, game.Type, game.Stadium, game.Player, game.Team) = (Ulid.NewUlid(), GAME_TYPE.Friend, gone, Unknown, [default]);
            game.Matches.Add(new() { Key = Ulid.NewUlid(), MostRounds = 1, Result = GAME_RESULT_STATUS.Win });
        });

        await player.Start();
        await player.Connect();

        Assert.NotNull((await player.Hub.GetUserDetail(default))!.HomeStadium);
        Assert.DoesNotContain((await player.Hub.GetFriendList())!.FriendList!, friend => friend.MasterId == Unknown);
        Assert.Empty((await player.Hub.GetPresentBoxList())!.ItemList!);
        Assert.Equal(Unknown, server.World.Do(player.Key, call => Assert.Single(call.Read<FriendPlayers>().Absent).MasterId));
    }

    /// <summary>With a zone it would be another day elsewhere, and bring another login bonus.</summary>
    [Fact]
    public void A_day_is_noted_without_a_zone() =>
        Assert.Equal(DateTimeKind.Unspecified, new Calendar(TimeProvider.System).DayOf(DateTime.UtcNow).Kind);
}
