/*
 * Follows a terminal from its first start to a lost or renewed session. AskToStart returns either
 * a user or sign-in links, TestPlayer.SignIn follows a link and yields a player's key, and the
 * next AskToStart with that key completes the sign-in. The tests set Terminal, Key and Token by
 * hand to play clients that have lost, mixed up or borrowed them. Those about lost data restart
 * the server, harm its documents through Damage in between, and count the notices with Told.
 */
using System.Net.WebSockets;
using Microsoft.Data.Sqlite;

namespace Vesk.Server.Tests.Sessions;

public class SignInTests
{
    [Fact]
    public async Task A_new_terminal_signs_in_through_the_link_and_comes_back_without_it()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var detail = await player.Hub.GetUserDetail(default);

        var again = await player.AskToStart();

        Assert.Equal(player.Key, detail!.Key);
        Assert.False(again.IsNeedLogin || again.IsNeedSetup);
        Assert.Equal(player.Key, again.UserDetail!.Key);
        // Each start gives out a new token, even when terminal and player are the same.
        Assert.NotEqual(player.Token, again.AccessToken);
    }

    /// <summary>Two people share a computer, and both have signed in there before.</summary>
    [Fact]
    public async Task After_signing_out_the_last_player_is_named_and_somebody_new_may_begin_too()
    {
        await using var server = await TestServer.Start();
        var (device, players) = (server.NewPlayer(), new Ulid[2]);
        for (var i = 0; i < players.Length; i++)
        {
            // Link 0 begins somebody new. The start that follows makes this player the terminal's
            // last one, whom the next sign-out has to name.
            players[i] = device.Key = await TestPlayer.SignIn((await SignOut())[0].Url!);
            await device.AskToStart();
        }

        Assert.NotEqual(players[0], players[1]);
        foreach (var player in players)
        {
            // Starting as this player again makes it the last one, so link 1 must lead to it,
            // whichever of the two was there before.
            device.Key = player;
            await device.AskToStart();
            Assert.Equal(player, await TestPlayer.SignIn((await SignOut())[1].Url!));
        }

        async Task<LoginUrlInfo[]> SignOut()
        {
            // Only the player's key is cleared. The terminal's stays, and by it the server knows
            // who was here last.
            device.Key = default;
            return (await device.AskToStart()).LoginUrlInfoList!;
        }
    }

    /// <summary>The file with the client's keys is gone, the player is not.</summary>
    [Fact]
    public async Task Whoever_has_lost_the_keys_finds_the_player_again()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        server.World.Do(player.Key, call => call.GiveItem(30003, 1));
        // The angle brackets test both encodings: %3C and %3E in the link, &lt; and &gt; on the
        // page.
        await player.Hub.ChangeUserName("<Robin>");
        // Reading the chat brings in users whom the server plays. They have names too, yet the
        // links below may offer Robin only.
        await player.Hub.SearchChatMessages2(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, 35.68, 139.77);
        var again = server.NewPlayer();

        var links = (await again.AskToStart()).LoginUrlInfoList!;
        Assert.EndsWith("&player=%3CRobin%3E", Assert.Single(links[1..]).Url);
        again.Key = await TestPlayer.SignIn(links[1].Url!);
        Assert.Equal(player.Key, (await again.AskToStart()).UserDetail!.Key);

        // Who doesn't take the offer begins anew.
        var other = server.NewPlayer();
        links = (await other.AskToStart()).LoginUrlInfoList!;
        // The offer is followed first and then link 0. The later choice counts, and its key must
        // belong to somebody else.
        await TestPlayer.SignIn(links[1].Url!);
        other.Key = await TestPlayer.SignIn(links[0].Url!);
        Assert.NotEqual(player.Key, other.Key);
        await other.AskToStart();

        // Of several, each can be chosen.
        var third = server.NewPlayer();
        links = (await third.AskToStart()).LoginUrlInfoList!;
        // There are now two players to find, so a third link of another type leads to a page where
        // one is chosen.
        Assert.Equal([LOGIN_TYPE.Email, LOGIN_TYPE.Email, LOGIN_TYPE.None], links.Select(link => link.LoginType));
        using var http = new HttpClient();
        var page = await http.GetStringAsync(links[2].Url);
        Assert.Contains("&lt;Robin&gt;, level 2", page);
        Assert.Contains($$"""{"key":"{{player.Key}}"}""", page);
        // Takes the key from the page's data instead of following a sign-in link, and the start
        // must accept it.
        third.Key = player.Key;
        Assert.False((await third.AskToStart()).IsNeedLogin);
    }

    [Fact]
    public async Task A_sign_in_link_can_be_followed_again_until_the_user_has_started()
    {
        await using var server = await TestServer.Start();
        var player = server.NewPlayer();
        var link = (await player.AskToStart()).LoginUrlInfoList![0].Url!;

        player.Key = await TestPlayer.SignIn(link);
        // The second visit gives the same player, not another new one. Only AskToStart uses the
        // link up, after which the page answers with an error status.
        Assert.Equal(player.Key, await TestPlayer.SignIn(link));

        await player.AskToStart();
        await Assert.ThrowsAsync<HttpRequestException>(() => TestPlayer.SignIn(link));
    }

    [Fact]
    public async Task A_user_key_from_a_list_signs_nobody_in()
    {
        await using var server = await TestServer.Start();
        var victim = await server.Join();
        var thief = await server.Join();

        // The thief's own terminal is known, but this player has not signed in there, so the key
        // alone is refused.
        thief.Key = victim.Key;
        await Assert.ThrowsAsync<ZRAPIAuthenticationException>(thief.AskToStart);

        // Without a terminal the key isn't refused but ignored, and the answer is a request to
        // sign in.
        thief.Terminal = default;
        Assert.True((await thief.AskToStart()).IsNeedLogin);
    }

    [Fact]
    public async Task A_client_whose_server_has_lost_its_data_starts_as_a_new_user_with_the_old_keys()
    {
        await using var server = await TestServer.Start();
        var player = server.NewPlayer();
        (player.Terminal, player.Key) = (Ulid.NewUlid(), Ulid.NewUlid());
        // This server holds no players, so both unknown keys are accepted and kept. Where players
        // exist, an unknown key is refused, as the next test shows.
        var keys = (player.Terminal, player.Key);

        var answer = await player.AskToStart();

        Assert.False(answer.IsNeedLogin);
        Assert.Equal(keys, (answer.TerminalKey, answer.UserDetail!.Key));
    }

    [Fact]
    public async Task A_damaged_key_begins_nobody_new_and_the_sign_in_finds_the_player()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var (terminal, key) = (player.Terminal, player.Key);
        // This profile belongs to something that is no player's key. It must neither disturb the
        // sign-in nor be offered there, as the Single below allows one named player.
        server.World.Store.Run(documents => documents.Edit<Profile>("0000").Name = "Nobody");

        // The unknown player key is tried with the terminal the server knows and with one it
        // doesn't. Both are refused until the key is cleared, and then the links lead back to the
        // player.
        foreach (var known in new[] { terminal, Ulid.NewUlid() })
        {
            (player.Terminal, player.Key) = (known, Ulid.NewUlid());
            await Assert.ThrowsAsync<ZRAPIAuthenticationException>(player.AskToStart);
            player.Key = default;
            var links = (await player.AskToStart()).LoginUrlInfoList!;
            Assert.Equal(key, await TestPlayer.SignIn(links.Single(link => link.Url!.Contains("player=")).Url!));
        }
    }

    /// <summary>Nobody can read the profile any more, and with it the player's name.</summary>
    [Fact]
    public async Task Whoever_has_lost_a_part_of_the_game_goes_on_with_the_rest_and_is_told()
    {
        await using var server = await TestServer.Start();
        var (player, other) = (await server.Join(), await server.Join());
        // Only the profile is damaged below, so these coins must survive it.
        await player.Hub.TestSetPaidCoin(player.Key, 77);
        // The damage is done while the restart is under way, so the server meets it when it reads
        // its data again.
        await server.Restart(before: folder => Damage(folder, player.Key));

        await player.Start();
        await player.Connect();
        // After a loss somebody new must still be able to join.
        await server.Join();
        await other.Connect();

        Assert.Equal(77 + server.World.Growth.Start.PaidCoins, (await player.Hub.GetUserDetail(default))!.UserState!.PaidCoin);
        // Each is told once and in other words: the owner begins the lost part afresh, the others
        // hear that the rest is there.
        Assert.Equal((1, 1), (await Told(player, "start afresh"), await Told(other, "the rest is here")));
    }

    /// <summary>The profile comes back from the last start, when its user was called otherwise; of another user only the name is lost.</summary>
    [Fact]
    public async Task After_a_loss_everybody_has_a_name_that_is_nobody_elses()
    {
        await using var server = await TestServer.Start();
        var (anna, ben, carla) = (await server.Join(), await server.Join(), await server.Join());
        Rename(anna, "Anna");
        Rename(carla, "Carla");
        // The copy knows Anna and Carla. Afterwards Anna becomes Bella and Ben takes the name
        // Anna, so the profile in the copy holds a name that is now his.
        server.World.KeepCopy();
        Rename(anna, "Bella");
        Rename(ben, "Anna");
        await server.Restart(before: folder =>
        {
            // The notice gives the time of the copy, so the file gets a fixed one for the text
            // below to match.
            File.SetLastWriteTimeUtc(folder + "/game.db.backup", new(2031, 5, 17, 20, 15, 0, DateTimeKind.Utc));
            Damage(folder, anna.Key);
            // Names are stored under their lower-case form. This harms only the record that Carla
            // is taken; her profile stays whole.
            Damage(folder, "carla");
        });

        await anna.Start();
        await anna.Connect();

        // Anna's name can't come from the copy, as Ben has it. It comes from the record of the
        // taken name, hence the lower-case bella.
        Assert.Equal(["bella", "Anna", "Carla"], new[] { anna, ben, carla }.Select(player => server.World.Do(player.Key, call => call.Read<Profile>().Name)));
        Assert.Equal(ERROR_CODE.SameUserNameExists, (await anna.Hub.CheckUserName("Carla"))!.ErrorCode);
        Assert.Equal(1, await Told(anna, "as it was on 17 May, 20:15"));

        void Rename(TestPlayer player, string name) => server.World.Do(player.Key, call => call.CreateName(name));
    }

    /// <summary>The people around have names from the first look at the map on.</summary>
    [Fact]
    public async Task A_game_without_a_named_player_never_takes_the_place_of_the_copy()
    {
        await using var server = await TestServer.Start(options => options with { Tutorial = true });
        var player = server.NewPlayer();
        await player.Start();
        var start = server.World.Options.Start;
        // The look at the map brings in named users whom the server plays, while the player, still
        // in the tutorial, has no name.
        await server.World.Do(player.Key, call => call.GetTileStadiumsListWaiting(start.Latitude, start.Longitude, requestFullData: true));

        // Must write no copy, as no player has a name yet. Once CreateName has run, the same call
        // has to leave the file.
        server.World.KeepCopy();
        await server.Restart(before: folder => Assert.False(File.Exists(folder + "/game.db.backup")));
        server.World.Do(player.Key, call => call.CreateName("Anna"));
        server.World.KeepCopy();

        await server.Restart(before: folder => Assert.True(File.Exists(folder + "/game.db.backup")));
    }

    [Fact]
    public async Task A_token_lives_through_a_restart_and_ends_when_a_newer_one_has_connected()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        await server.Restart();
        // Connects with the token from before the restart, without a new start.
        await player.Connect();

        var old = player.Token;
        await player.Start();
        var renewed = player.Token;
        // The newer token has been given out but not used, so the old one still connects. Once the
        // newer one has connected, the old one is refused with 401.
        player.Token = old;
        await player.Connect();
        player.Token = renewed;
        await player.Connect();

        player.Token = old;
        var refused = await Assert.ThrowsAsync<WebSocketException>(player.Connect);
        Assert.Contains("401", refused.Message);
    }

    [Fact]
    public async Task A_connection_whose_session_has_ended_is_told_so()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var second = server.NewPlayer();
        (second.Terminal, second.Key) = (player.Terminal, player.Key);

        // Has the same terminal and player as the first client. Its connecting ends the first
        // session, whose open connection then gets an exception for its next call.
        await second.Start();
        await second.Connect();

        await Assert.ThrowsAsync<ZRAPIAccessTokenException>(() => player.Hub.GetUserDetail(default));
        Assert.NotNull(await second.Hub.GetUserDetail(default));
    }

    static async Task<int> Told(TestPlayer player, string text)
    {
        // Asks twice and counts in the second answer. A notice that went away after one reading
        // would give 0, and one added by each call would give 2.
        await player.Hub.GetChatInformation2(0, new());
        return (await player.Hub.GetChatInformation2(0, new()))!.NotificationList!.Count(line => line.Message!.Contains(text));
    }

    /// <summary>
    /// The owner is a player's key for a profile, or a name in lower case for a taken name.
    /// </summary>
    static void Damage(string folder, object owner)
    {
        // Without pooling the file is closed on leaving the method. A pooled connection could keep
        // it open while the server starts.
        using var file = new SqliteConnection($"Data Source={folder}/game.db;Pooling=False");
        file.Open();
        using var command = file.CreateCommand();
        // Turns the colons of the stored JSON into semicolons, so that "a":1 becomes "a";1 and
        // can't be read any more. The row itself stays.
        command.CommandText = $"UPDATE documents SET body = CAST(replace(CAST(body AS TEXT), ':', ';') AS BLOB) WHERE type IN ('Profile', 'TakenName') AND owner = '{owner}'";
        // One row must be hit. With none, the test would go on with sound data and prove nothing.
        Assert.Equal(1, command.ExecuteNonQuery());
    }
}
