/*
 * Walks a user through the tutorial over REST, on a server started with the tutorial switched on.
 * The first test takes each step and checks that the way is closed afterwards, the second finishes
 * at once and checks what was filled in. Both sign in by hand, since the user has to be set up
 * before a normal start. After that each call carries the terminal and user keys itself, as there
 * is no realtime connection yet.
 */
namespace Vesk.Server.Tests.Tutorial;

public class TutorialTests
{
    [Fact]
    public async Task A_new_user_goes_through_the_tutorial_and_only_once()
    {
        await using var server = await TestServer.Start(options => options with { Tutorial = true });
        var player = server.NewPlayer();
        var start = await player.AskToStart();
        player.Key = await TestPlayer.SignIn(start.LoginUrlInfoList![0].Url!);
        // Signing in alone is not enough: the second answer asks for the setup.
        Assert.True((await player.AskToStart()).IsNeedSetup);

        var (tutorial, terminal, user) = (player.Rest.Tutorial, player.Terminal, player.Key);
        // A name of nothing but a space counts as empty, and the refusal leaves the step open for
        // the next call.
        Assert.Equal(ERROR_CODE.UserNameEmpty, (await tutorial.CreateUserName(terminal, user, " "))!.ErrorCode);
        Assert.True((await tutorial.CreateUserName(terminal, user, "Robin"))!.Ok);
        Assert.True((await tutorial.CreateUserGender(terminal, user, GENDER_ID.Female))!.Ok);
        Assert.True((await tutorial.SetUserAvatarIDValue(terminal, user, AVATAR_TYPE.User_V1, server.World.Avatars.FirstChoice(GENDER_ID.Female)))!.Ok);
        Assert.True((await tutorial.CreateUserDominant(terminal, user, DOMINANT_ID.Left))!.Ok);
        Assert.True((await tutorial.CreateUserPosition(terminal, user, POSITION_ID.GK))!.Ok);
        Assert.True((await tutorial.SelectSuppprtTeam(terminal, user, server.World.Master.Teams.Rows[3].TeamId))!.Ok);
        var players = (await tutorial.GetTutorialPlayers(terminal, user, 0, 0))!;
        Assert.Equal(3, players.DuelPlayers!.Length);
        // Duels are numbered from 1 to 3, so 4 is the first number beyond them.
        Assert.Equal(ERROR_CODE.TutorialStateFriendGameOutOfRange, (await tutorial.SetEndTutorialDuel(terminal, user, 4))!.ErrorCode);
        // The list starts at zero, so duel 1 is won against opponents[0] and duel 3 against
        // opponents[2].
        var opponents = server.World.Growth.Start.TutorialOpponents;
        // Duel 1 is reported twice. That must be accepted, yet the friend list below must still
        // hold three entries, not four.
        foreach (var duel in new[] { 1, 2, 1, 3 })
        {
            // The page of the player who was won looks for them before the duel is reported.
            Assert.Contains((await tutorial.GetFriendList(terminal, user))!.FriendList!, friend => friend.MasterId == opponents[duel - 1]);
            Assert.True((await tutorial.SetEndTutorialDuel(terminal, user, duel))!.Ok);
        }

        Assert.Equal(3, (await tutorial.GetFriendList(terminal, user))!.FriendList!.Length);
        Assert.Equal((TUTORIAL_STATE)0x7003F, (await tutorial.GetTutorialState(terminal, user))!.Status);

        var finish = (await tutorial.FinishTutorial(terminal, user))!;
        Assert.True(finish.Ok);
        // As the last duel's rewards have shown it.
        var experience = finish.UserDetail!.UserState!.Exp!;
        // The experience shown with the tutorial players has to match the finished user, or the
        // bar would jump between the two screens.
        Assert.Equal((players.Experiences![0], players.Experiences[1]), (experience.BasePoint, experience.NextPoint));
        // Only now does a normal start work: the user key is already set, and the answer's token
        // opens the realtime connection.
        await player.Start();
        await player.Connect();

        Assert.Equal(("Robin", POSITION_ID.GK), await Look(player));
        // The finished tutorial must not serve as a second way to change a name.
        Assert.Equal(ERROR_CODE.NotTutorial, (await tutorial.CreateUserName(terminal, user, "For free"))!.ErrorCode);
        // A terminal the server has never issued fails with an exception, not with an error code
        // in the answer.
        var stranger = await Assert.ThrowsAsync<ZRAPIAuthenticationException>(() => tutorial.GetTutorialState(Ulid.NewUlid(), user));
        Assert.NotNull(stranger);
    }

    [Fact]
    public async Task Whatever_the_tutorial_has_left_out_is_chosen_at_its_end()
    {
        await using var server = await TestServer.Start(options => options with { Tutorial = true });
        var player = server.NewPlayer();
        player.Key = await TestPlayer.SignIn((await player.AskToStart()).LoginUrlInfoList![0].Url!);
        await player.AskToStart();
        // The only tutorial call before the finish. The home stadium picked at the end is expected
        // in DE.
        await player.Rest.Tutorial.GetTileStadiumsListWaiting(player.Terminal, player.Key, 50.94, 6.96);

        var user = (await player.Rest.Tutorial.FinishTutorial(player.Terminal, player.Key))!.UserDetail!;

        // No name, avatar or position was ever sent, so these values must come from FinishTutorial
        // itself.
        Assert.True(user.Name != "" && user.Avatar is not null && user.Position != POSITION_ID.None && user.Level == 2);
        Assert.Equal(NATIONALITY_ID.DE, server.World.Stadiums.Find(user.HomeStadium!.StadiumKey)!.Country);
    }

    /// <summary>
    /// A default key asks for the caller's own details. A missing user becomes an empty pair, so
    /// the comparison fails with a readable message.
    /// </summary>
    static async Task<(string?, POSITION_ID)> Look(TestPlayer player) =>
        await player.Hub.GetUserDetail(default) is { } user ? (user.Name, user.Position) : default;
}
