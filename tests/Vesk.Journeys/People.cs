/*
 * Plays one visitor through the company of others in a single test: chat, then mute, then follow
 * and unfollow, then unmute. The steps share one running game and build on each other.
 * SilenceSomebody works on the chat that Talk leaves open at "Home", and HearAgain takes back the
 * mute made there. Steps act through Visitor's presses and waits, then check what the scenes and
 * WorldManager's mute cache hold. The clock is skipped forward where others need minutes to
 * answer.
 */
using Kiln;
using Vesk.Api;
using Vesk.Contract;
using Vesk.Social;

namespace Vesk.Journeys;

/// <summary>An evening among others: they talk, are answered, liked, muted, followed and left again.</summary>
public sealed class People : TimedJourney
{
    /// <summary>
    /// Looked up anew on each use, so it follows the loaded scene. Without a ChatController the
    /// first access to a member throws.
    /// </summary>
    static ChatController Chat => Scenes.First<ChatController>()!;

    /// <summary>
    /// Texts in the order of the actor's children. Talk relies on the newest bubble being the last.
    /// </summary>
    static IEnumerable<string> Lines => Chat.Form.List.Actor.AllInChildren<Bubble>().Select(bubble => bubble.Text);

    [Fact]
    public void Others_are_heard_answered_and_followed()
    {
        Play(async () =>
        {
            await TurnOn();
            await JoinIn();
            await Talk();
            await SilenceSomebody();
            await Follow();
            await HearAgain();
        });
        // Asked after Play has returned, so errors from the whole evening count.
        Assert.Empty(TakeErrors());
    }

    async Task Talk()
    {
        Assert.True(await Visitor.Waits(() => Chat.Bar.RecentUserNameText.Text.Length > 0), "Nobody talks.");
        await Visitor.Rests();
        Keep("Bar");
        await Touch(Chat.Bar.OpenButton);
        Assert.True(await Visitor.Waits(() => Chat.Form.Window.IsOpen()), "The chat stays closed.");
        await Visitor.Rests(1);
        Keep("Team");
        await Press("Home");
        // 300 characters against a limit of 140. The text must be refused, and still stand
        // complete in the input after the message is closed.
        Chat.Form.MessageInput.Text = new string('a', 300);
        await Touch(Chat.Form.SendMessageButton);
        await See(GameText.GetText("SendChatTooLong", 140));
        await Press("Close");
        Assert.Equal(300, Chat.Form.MessageInput.Text.Length);
        // Markup, an emoji made of two UTF-16 units and right-to-left letters: the bubble must
        // give back the same string, since it is compared with ==.
        const string said = "Who is <b>there</b>? 👋 שלום";
        Chat.Form.MessageInput.Text = said;
        await Touch(Chat.Form.SendMessageButton);
        Assert.True(await Visitor.Waits(() => Lines.LastOrDefault() == said), "What was written isn't there.");
        Clock.Skip(TimeSpan.FromMinutes(1));
        // SkipWhile drops what came before the visitor's own line and keeps that line itself, so
        // one answer makes a count of 2. Lines a, said, b leave said and b.
        Assert.True(await Visitor.Waits(() => Lines.SkipWhile(line => line != said).Count() > 1), "Nobody answers.");
        // The visitor's line must stand there once, not once for the sending and again for the
        // fetching.
        Assert.Single(Lines, said);
        await Visitor.Rests(1);
        Keep("Answered");
        await Press("News");
        await Visitor.Rests();
        Keep("News");
        await Press("Home");
    }

    /// <summary>Whoever has spoken last is looked at, liked and muted.</summary>
    async Task SilenceSomebody()
    {
        await Visitor.Rests();
        // Kept from before the mute: the check at the end asks whether this very button has left
        // the list.
        var face = Chat.Form.List.Actor.AllInChildren<ChatMessage>().Last().Button!;
        await Touch(face);
        await See("Nice");
        await Visitor.Rests(2);
        await Press("Nice");
        await Visitor.Rests(1);
        await PressIcon("sound");
        await See("Yes");
        await Press("Yes");
        // Exactly 1 holds because nobody was muted earlier in this evening.
        await Visitor.Waits(() => WorldManager.Instance!.MuteUserKeyCache.Count == 1);
        await Visitor.Rests(1);
        Keep("Muted");
        await PressIcon("close");
        await Visitor.Waits(() => !Scenes.IsLoaded(SceneNames.OtherUserPage));
        await Visitor.Rests();
        Assert.False(face.IsAlive(), "Somebody who was muted still talks.");
        Keep("Silence");
        await PressIcon("down");
    }

    /// <summary>Finds somebody by their code. Like others, they take some minutes to answer.</summary>
    async Task Follow()
    {
        var server = ZRConnectionManager.Instance!;
        var chat = await server.SearchChatMessages(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, 0, 0);
        // The visitor talks in this chat too and must not be asked to follow himself. At least one
        // other talker is needed, since talkers[0] is read below.
        var talkers = chat!.UserSimpleInfoList!.Where(user => user.Key != server.GetUserKey()).ToArray();
        // The first talker is left out here because he is found by code on the page. With three
        // talkers, two requests go out now and the third by hand, so three followers are expected.
        foreach (var talker in talkers.Skip(1)) await server.SendFollowRequest(talker.Key);

        await Press("Menu");
        await Press("Followers");
        await See("Requests");
        await PressIcon("follow");
        await See("Show QR code");
        await Press("Show QR code");
        await See("Close");
        await Press("Close");
        await Press("Enter a code");
        await See("Search");
        await Search("nobody");
        await See("Nobody wears that code. Check it once more.");
        // The controller's own conversion turns the ID into the code that its search understands.
        await Search(FollowersController.ConvertIDToString(talkers[0].Id));
        await See("Send request");
        await Press("Send request");
        await See("Close");
        await Press("Close");
        Clock.Skip(TimeSpan.FromMinutes(5));
        await PressIcon("close");
        Assert.True(await Visitor.Waits(() => Counted(talkers.Length)), "Somebody says no.");
        await Visitor.Rests(3);
        Keep("Followers");
        await Press("Requests");
        await Visitor.Rests(1);
        Keep("Requests");
        await Press("Followers");
        await Visitor.Rests(1);
        await LookAt(Followers.First());
        // LookAt has unfollowed one of them: from three followers, two remain.
        Assert.True(await Visitor.Waits(() => Counted(talkers.Length - 1)), "Who was left is still there.");
        await PressIcon("close");
    }

    /// <summary>
    /// Walks from a row to that follower's page, through the practice game and back, and ends by
    /// unfollowing. The caller counts on one follower fewer.
    /// </summary>
    async Task LookAt(FollowerInfomation row)
    {
        await Touch(row.FollowerIconButton);
        await See("Latest");
        await Visitor.Rests(2);
        Keep("Follower");
        await Press("Practice games");
        await Visitor.Rests(1);
        Scenes.First<FollowerDetail>()!.UserInfo.ScrollRect.VerticalPosition = 0;
        await Visitor.Rests(1);
        Keep("Games");
        await Press("Practice game");
        Assert.True(await Visitor.Waits(() => Scenes.IsLoaded(SceneNames.ChallengerBattleMenu)), "There is no practice game.");
        await Visitor.Rests(2);
        Keep("Practice");
        await PressIcon("close");
        await Visitor.Waits(() => !Scenes.IsLoaded(SceneNames.ChallengerBattleMenu));
        await Press("Unfollow");
        await Visitor.Rests(1);
        // The first press leads to a question, this one confirms it.
        await Press("Unfollow");
        await See("Done. You no longer follow each other.");
        await Press("Close");
    }

    /// <summary>Whoever was muted speaks again.</summary>
    async Task HearAgain()
    {
        await Press("Menu");
        await Press("Options");
        await Press("Muted players");
        Assert.True(await Visitor.Waits(() => Scenes.All<MuteUser>().Any()), "Nobody is muted.");
        await Visitor.Rests(1);
        Keep("Mutes");
        await Touch(Scenes.All<MuteUser>().First().MuteIcon);
        await See("Yes");
        await Press("Yes");
        await See("Close");
        await Press("Close");
        // One person was muted, so letting the first one speak again must empty the cache.
        Assert.Empty(WorldManager.Instance!.MuteUserKeyCache);
        await Visitor.Rests(1);
        Keep("Nobody muted");
        // Closed from the topmost screen down. One that has already gone is skipped, because the
        // press on "close" would hit the screen beneath it.
        foreach (var screen in new[] { SceneNames.MuteList, SceneNames.Option, SceneNames.MainMenu })
        {
            if (!Scenes.IsLoaded(screen)) continue;
            await PressIcon("close");
            Assert.True(await Visitor.Waits(() => !Scenes.IsLoaded(screen)), $"{screen} stays.");
        }
    }

    /// <summary>
    /// Empty while the page isn't loaded.
    /// </summary>
    static IEnumerable<FollowerInfomation> Followers => Scenes.First<FollowersController>()?.FollowerDisp.Actor.AllInChildren<FollowerInfomation>() ?? [];

    /// <summary>
    /// The number stands between tags in the rich text. With the brackets, 3 matches "&gt;3&lt;"
    /// but not "&gt;13&lt;" or "&gt;30&lt;". Without the page the result is null, which counts as
    /// false.
    /// </summary>
    static bool Counted(int followers) => Scenes.First<FollowersController>()?.FollowerCount.Text.Contains($">{followers}<") == true;

    async Task Search(string code)
    {
        // The search field must be the last text field in the scenes when this is called.
        Scenes.All<TextField>().Last().Text = code;
        await Press("Search");
    }
}
