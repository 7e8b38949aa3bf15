/*
 * Plays through the album twice: first as it stands, then after the missing footballers of its
 * first page were added. Look walks from the map to that page and back, keeps pictures on the way,
 * and returns how many are won and who is missing. It must end on the map again, because the next
 * Look starts there.
 */
using Kiln;
using Vesk.Api;
using Vesk.Team;

namespace Vesk.Journeys;

/// <summary>The album, and what a footballer who joins changes in it.</summary>
public sealed class Album : Journey
{
    protected override bool IsDeveloper => true;

    [Fact]
    public void Who_was_won_has_a_picture_and_who_is_missing_a_shadow()
    {
        Play(async () =>
        {
            await JoinIn();
            var (before, missing) = await Look();
            // A page filled, to see its cup.
            var connection = ZRConnectionManager.Instance!;
            foreach (var player in missing) await connection.TestAddFriendPlayer(connection.GetUserKey(), player);
            var (after, left) = await Look();
            // With 3 won and 2 missing before, there must be 5 won and nobody missing now.
            Assert.Equal((before + missing.Length, 0), (after, left.Length));
        });
        Assert.Empty(TakeErrors());
    }

    /// <summary>From the map to the album's first page and back.</summary>
    /// <returns>How many have been won, and who is missing.</returns>
    async Task<(int Won, long[] Missing)> Look()
    {
        await Press("Menu");
        await Press("Album");
        // The album opens before its list has come, so this waits until the request is over and
        // there are entries.
        Assert.True(await Visitor.Waits(() => Scenes.First<PlayerDirectoryController>() is { Errand.IsBusy: false, List.Max: > 0 }), "There is no album.");
        await Visitor.Rests(2);
        Keep("Album");
        var album = Scenes.First<PlayerDirectoryController>()!;
        var first = WorldManager.Instance!.UserInfomation.PlayerDirectoryList!.ProgressList![0];
        await Press(first.Name!.ToLString());
        Assert.True(await Visitor.Waits(album.Page.Window.IsOpen), "The page never opens.");
        await Visitor.Rests(2);
        Keep("Page");
        // Asked from the server itself, to check the length of the page's list and to learn who is
        // missing.
        var players = (await ZRConnectionManager.Instance!.GetPlayerDirectoryProgressInfo(first.DirectoryId))!.PlayerInfoList!;
        Assert.Equal(players.Length, album.Page.List.Max);
        await PressIcon("close");
        await Visitor.Rests(1);

        await PressIcon("filter");
        await Press("Complete");
        Keep("Filter");
        await Press("Apply");
        await Visitor.Rests(1);
        Keep("Complete");
        await PressIcon("close");
        // The album has to be gone before close is pressed again, as that press is meant for what
        // lies beneath it.
        await Visitor.Waits(() => !Scenes.IsLoaded(SceneNames.PlayerDirectory));
        await Visitor.Rests(1);
        await PressIcon("close");
        await Visitor.Rests(1);
        await IsFree();
        // The number won comes from the client's own user information and the missing from the
        // server, so the test also compares the two.
        return (first.Progress, [.. players.Where(player => !player.IsCaptured).Select(player => player.MasterId)]);
    }
}
