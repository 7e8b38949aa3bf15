/*
 * Opens the page of another user at a running server and checks that likes and mutes reach the
 * page and the lists of the WorldManager only once they have gone through. The constructor signs
 * in, takes the first talker of the home stadium's chat and waits for his page, so a test starts
 * with an idle errand. Press waits for that errand to end; Mute returns right after the Yes, so
 * its callers wait for the outcome they expect.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Social;

namespace Vesk.Tests.Social;

/// <summary>The page of somebody who talks, at a real server.</summary>
public sealed class UserPageTests : UserTest
{
    readonly UserSimpleInfo other;
    readonly OtherUserPageController page;

    public UserPageTests()
    {
        SignIn();
        var chat = Await(Connection.SearchChatMessages(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, 0, 0))!;
        other = chat.UserSimpleInfoList![0];
        Doors.Open(SceneNames.OtherUserPage, about: other.Key);
        StepUntil(() => Scenes.First<OtherUserPageController>() is { Errand.IsBusy: false } opened && opened.UserInfo.BaseWindow.IsOpen());
        page = Scenes.First<OtherUserPageController>()!;
    }

    static WorldManager World => WorldManager.Instance!;

    [Fact]
    public void A_like_and_a_mute_are_known_everywhere()
    {
        Assert.Equal(other.Name, page.UserInfo.NameText.Text);
        Press(page.Relation.NiceButton.Button);
        Assert.Equal("1", page.Relation.NiceButton.Count.Text);
        Assert.False(page.Relation.NiceButton.Button.Interactable);
        Assert.Contains(other.Key, World.SendNiceUserList);

        Mute();
        StepUntil(() => !page.Errand.IsBusy);
        Assert.Equal([other.Key], World.MuteUserKeyCache);
        Press(page.Relation.MuteButton);
        Assert.Empty(World.MuteUserKeyCache);
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_is_refused_changes_nothing()
    {
        // From another device.
        Await(Connection.SendNice(other.Key));
        // Not Press, because the refusal is to appear as a dialog. The page does not know of the
        // like yet, so the button can still be pressed.
        Trigger(page.Relation.NiceButton.Button);
        StepUntil(() => Scenes.All<Dialog>().Any(dialog => dialog.Panel.IsOpen()));
        Assert.Equal("0", page.Relation.NiceButton.Count.Text);
        Assert.True(page.Relation.NiceButton.Button.Interactable);
        Assert.Empty(World.SendNiceUserList);
    }

    [Fact]
    public void Whom_the_server_does_not_mute_is_still_heard()
    {
        // The server knows nobody under this fresh key, so the mute fails although the page offers
        // it.
        page.Relation.Setup(new() { Key = Ulid.NewUlid(), Name = "Gone" }, 1, page.Errand);
        Mute();
        StepUntil(() => Scenes.All<Label>().Any(label => label.Text == GameText.GetText("Label_Common_Failed")));
        Assert.Empty(World.MuteUserKeyCache);
        Assert.Equal(Icons.Sound, page.Relation.MuteButton.RoundButtonFace().Icon);
    }

    /// <summary>It asks first.</summary>
    void Mute()
    {
        Trigger(page.Relation.MuteButton);
        StepUntil(() => ButtonThatSays("Yes") != null);
        // Nobody is muted while the question is still open.
        Assert.Empty(World.MuteUserKeyCache);
        Trigger(ButtonThatSays("Yes")!);
    }

    void Press(SimplePressButtonPane button)
    {
        Trigger(button);
        StepUntil(() => !page.Errand.IsBusy);
    }
}
