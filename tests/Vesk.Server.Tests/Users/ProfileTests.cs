/*
 * Checks what a profile holds and who sees it: starting values, awards, avatar and thumbnail. Each
 * test starts its own server and joins players, who arrive already set up because the tutorial is
 * not switched on. Changes go through the hub, and state that would take long to earn is prepared
 * through server.World. Results are mostly read back with GetUserDetail, where a default key means
 * the caller.
 */
namespace Vesk.Server.Tests.Users;

public class ProfileTests
{
    [Fact]
    public async Task A_new_user_has_all_that_the_tutorial_would_bring()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();

        var user = (await player.Hub.GetUserDetail(default))!;

        Assert.Equal((2, 700), (user.Level, user.DuelParameter!.Cp));
        // The three rates are shares of a whole, so rounding must not make them add up to 99 or
        // 101.
        Assert.Equal(100, user.DuelParameter.RateRed + user.DuelParameter.RateBlue + user.DuelParameter.RateYellow);
        Assert.True(user.UserState!.FreeCoin > 0 && user.UserState.PaidCoin > 0);
        Assert.Equal(AVATAR_TYPE.User_V1, user.Avatar!.Type);
        Assert.Single((await player.Hub.GetEmblemList(EMBLEM_TYPE.None, EMBLEM_RANK.None))!.EmblemList!);
    }

    [Fact]
    public async Task Others_see_a_user_but_not_the_account()
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());
        var own = (await ben.Hub.GetUserDetail(default))!;

        var seen = await anna.Hub.GetUserDetailById(own.Id);

        Assert.Equal(ben.Key, seen!.Key);
        // The private state is left out for others, who get OtherUserState in its place.
        Assert.Null(seen.UserState);
        Assert.True(seen.OtherUserState!.IsLogin);
        // Asking for a user who does not exist, by key or by number, gives null and no error.
        Assert.Null(await anna.Hub.GetUserDetail(Ulid.MaxValue));
        Assert.Null(await anna.Hub.GetUserDetailById(-1));
    }

    [Fact]
    public async Task Awards_come_from_deeds_once_and_the_chosen_one_is_shown()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        // The count goes to 9, then 10, then 11. The award has to appear on the way, and counting
        // on must not add it again.
        server.World.Do(player.Key, call => call.Count(Deed.CheckInNight, 9));
        server.World.Do(player.Key, call => call.Count(Deed.CheckInNight));
        server.World.Do(player.Key, call => call.Count(Deed.CheckInNight));

        var emblems = (await player.Hub.GetEmblemList(EMBLEM_TYPE.None, EMBLEM_RANK.None))!.EmblemList!;
        // Relies on the order of the list, which the next assertion confirms: the award held from
        // the start comes first, the earned one second.
        var answer = await player.Hub.SetEmblem(emblems[1].EmblemKey);

        Assert.Equal(["First Whistle", "Night Owl"], emblems.Select(emblem => emblem.Name!.EN));
        Assert.Equal("Night Owl", answer!.UserDetail!.Emblem!.EN);
        // A valid key, but of a user and not of an emblem.
        Assert.Equal(ERROR_CODE.UserEmblemIsNotFound, (await player.Hub.SetEmblem(player.Key))!.ErrorCode);
    }

    [Fact]
    public async Task An_avatar_is_made_of_parts_that_fit()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var choice = server.World.Avatars.FirstChoice(GENDER_ID.Female);

        var avatar = (await player.Hub.SetUserAvatarIDValue(AVATAR_TYPE.User_V1, choice))!.Avatar!;
        // Changes the same object that was accepted above, so the hair is the only difference
        // between the two requests.
        choice.HairID = 1001;
        var refused = await player.Hub.SetUserAvatarIDValue(AVATAR_TYPE.User_V1, choice);

        Assert.Equal(("Hair_F_0001", "Face_F_0001_A01B01_Face", "Hands_F_BareNrm"), (avatar.HairModel, avatar.FaceTex, avatar.HandModel));
        Assert.Equal(ERROR_CODE.HairPartsIsNullOrInvalid, refused!.ErrorCode);
        // The refused request must have stored nothing, so the first avatar is still there.
        Assert.Equal(avatar, (await player.Hub.GetUserDetail(default))!.Avatar);
    }

    [Fact]
    public async Task A_thumbnail_is_served_as_it_was_sent_and_anything_else_is_refused()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var png = Png(256, 256);

        var answer = await player.Hub.SetUserThumbnailImage(USER_THUMBNAIL_FLAG.Img256x256, png);

        using var http = new HttpClient();
        // Byte for byte what was sent: the picture is not encoded again.
        Assert.Equal(png, await http.GetByteArrayAsync(answer!.url));
        Assert.Equal(answer.url, (await player.Hub.GetUserDetail(default))!.Thumbnail!.ImageUrl256x256);
        var huge = new byte[400_000];
        Random.Shared.NextBytes(huge);
        // In turn: a width that does not match the flag, a file without its last byte, an empty
        // one, and a large one of random bytes. All get the same error code.
        foreach (var bad in new byte[][] { Png(512, 256), png[..^1], [], huge })
        {
            var refused = await player.Hub.SetUserThumbnailImage(USER_THUMBNAIL_FLAG.Img256x256, bad);
            Assert.Equal(ERROR_CODE.UserThumbnailImageIsNotPngImage, refused!.ErrorCode);
        }
    }

    [Fact]
    public async Task Who_has_sent_no_thumbnail_gets_one_drawn()
    {
        await using var server = await TestServer.Start(options => options with { Pictures = new Painter() });
        var player = await server.Join();

        var thumbnail = (await player.Hub.GetUserDetail(default))!.Thumbnail!;

        using var http = new HttpClient();
        // Painter answers with the width, low byte first: 256 is 0 and 1, and 128 below is 128 and
        // 0. So the bytes show which size was asked for.
        Assert.Equal([0, 1], await http.GetByteArrayAsync(thumbnail.ImageUrl256x256));
        Assert.Equal([128, 0], await http.GetByteArrayAsync(thumbnail.BaseUrl + thumbnail.File128x256));
    }

    /// <summary>A header, an empty body and the end are all that a server looks at.</summary>
    static byte[] Png(int width, int height)
    {
        // Sizes are written high byte first into the lower two of four bytes, so 256 becomes 0, 0,
        // 1, 0. Larger values than 65535 do not fit.
        byte[] file =
        [
            0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10, 0, 0, 0, 13, (byte)'I', (byte)'H', (byte)'D', (byte)'R',
            0, 0, (byte)(width >> 8), (byte)width, 0, 0, (byte)(height >> 8), (byte)height, 8, 6, 0, 0, 0, 0, 0, 0, 0,
            0, 0, 0, 0, (byte)'I', (byte)'E', (byte)'N', (byte)'D', 0xAE, 0x42, 0x60, 0x82,
        ];
        // The first 33 bytes are the signature (8) and the header chunk (4 length, 4 name, 13
        // data, 4 checksum). Twelve zeros go between it and the end chunk, which makes 57 bytes.
        return [.. file[..33], .. new byte[12], .. file[33..]];
    }

    /// <summary>Returns the requested width.</summary>
    sealed class Painter : IPictures
    {
        public byte[]? Portrait(AvatarValue avatar, int width, int height) => [(byte)width, (byte)(width >> 8)];

        public byte[]? Banner(string name) => null;
    }
}
