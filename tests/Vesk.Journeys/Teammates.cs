/*
 * Follows one footballer through all that his page allows: he is protected, given hearts, taken
 * past his limit, exchanged words with about a ticket, and let go. Then the ticket is used from
 * the bag, and a last part shows how hearts won in a duel are counted up. Test calls to the server
 * set up the footballer, the hearts and the items before the page is opened, so that the page
 * loads them. The helpers at the end press, wait and check for the main script, and Becomes turns
 * a wait in vain into a failure with its own message.
 */
using Kiln;
using Vesk.Api;
using Vesk.Contract;
using Vesk.Economy;
using Vesk.Team;

namespace Vesk.Journeys;

/// <summary>All that a user can do for one of their footballers, and the ticket that brings the next one.</summary>
public sealed class Teammates : Journey
{
    /// <summary>
    /// Fetched at each use and only valid while his page is loaded. The check that the page is gone
    /// therefore asks Scenes directly.
    /// </summary>
    static FriendDetail Page => Scenes.First<FriendDetail>()!;
    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    protected override bool IsDeveloper => true;

    [Fact]
    public void A_teammate_grows_and_brings_a_ticket_for_another_one()
    {
        Play(async () =>
        {
            await JoinIn();
            var star = MasterDataManager.Instance!.PlayerMasterList.First(player => player.Ability == ABILITY_ID.S);
            await Server.TestAddFriendPlayer(Server.GetUserKey(), star.MasterId);
            // The added footballer is found again by MasterId, while the steps after this go by
            // FriendKey, which stands for this one card.
            var card = (await Server.GetFriendList())!.FriendList!.First(friend => friend.MasterId == star.MasterId);
            // The gifts below take 1, 800 and 50 hearts, 851 together, so 900 are enough for all
            // three.
            await Server.TestSetFriendHeart(Server.GetUserKey(), card.FriendKey, 900);
            // One pass of each kind, so it doesn't matter which of them this footballer needs.
            foreach (var band in MasterDataManager.Instance.ItemMasterList.Where(item => item.ItemType == ITEM_TYPE.LimitBreakPass)) await Server.TestSetUserItem(Server.GetUserKey(), band.ItemId, 1);

            await Press("Menu");
            await Press("Teammates");
            await Press(Footballer.Of(card).Name);
            // The highest strength, written as "/ " and the number, serves both as the sign that
            // his card is shown and as the thing to press.
            await See("/ " + card.MaxCp.Show());
            await Press("/ " + card.MaxCp.Show());
            await See("Friendship");
            await PressIcon("star");
            await Becomes(() => Page.Card!.Locked, "He isn't protected.");
            Keep("Protected");

            await GiveHearts(1, "One heart");
            Assert.Equal(899, Page.TicketHearts.Value);
            await GiveHearts(800, "Many hearts");
            await See("Break limit");
            // Taken after the 800 hearts and before the limit is broken. The comparison further
            // down comes after 50 more hearts, so it covers the break and the gift together.
            var strength = Page.Card!.Cp;
            await Press("Break limit");
            await See("Break the limit?");
            await Press("Break limit");
            await Visitor.Rests(0.9);
            Keep("Limit broken");
            await CloseDialog();
            await GiveHearts(50, "Further");
            Assert.True(Page.Card!.Cp > strength, "He isn't stronger.");

            await Press(MasterDataManager.Instance.GetItemMaster(star.InvitationTicketId)!.Names.ToLString());
            await See("Yes");
            await Press("Yes");
            await See("Close");
            await Press("Close");
            await Becomes(() => !Page.Actor.Scene!.IsUnloaded && !Scenes.First<FriendDetailController>()!.Errand.IsBusy, "The page is still busy.");
            await PressIcon("star");
            // The star switches both ways. The card must say that he is free again before "Let go"
            // is pressed.
            await Becomes(() => !Page.Card!.Locked, "He is still protected.");
            await Press("Let go");
            await See("Let this player go? There’s no way back.");
            // The question has a button of the same name as the page, so this second press is the
            // answer to it.
            await Press("Let go");
            await See("On to new pitches. They left you this.");
            await Press("Close");
            await Becomes(() => Scenes.First<FriendDetail>() == null, "His page is still there.");
            await Visitor.Rests();
            Keep("Without him");
            // Asks the server and not the screen, and compares FriendKey, so another card of the
            // same player would not be mistaken for this one.
            Assert.DoesNotContain((await Server.GetFriendList())!.FriendList!, friend => friend.FriendKey == card.FriendKey);
            await PressIcon("close");

            await Invite(star.InvitationTicketId);
            await ComeHomeFromDuel();
        });
        Assert.Empty(TakeErrors());
    }

    /// <summary>
    /// Uses the ticket with the given item id, which must already lie in the user's box, since
    /// First throws otherwise. It starts from a screen with "Bag" on it and comes back to the bag.
    /// </summary>
    async Task Invite(int ticket)
    {
        await Press("Bag");
        await Becomes(() => Scenes.First<ItemBoxController>() is { Room.Actor.ActiveSelf: true, Errand.IsBusy: false }, "The bag doesn't open.");
        var box = Scenes.First<ItemBoxController>()!;
        // Calls the shelf's own handler instead of touching the item, so it doesn't matter where
        // on the shelves the ticket lies.
        box.Shelves.Chosen!(WorldManager.Instance!.UserInfomation.ItemBox.List.First(item => item.ItemId == ticket));
        await Press("Use");
        await Becomes(() => Scenes.First<UseInvitationTicket>() is { Figure.IsShown: true }, "Nobody comes.");
        // Rests between the pictures, not times from the start: they fall at about 0.3, 1.1, 1.9,
        // 2.7, 3.05 and 3.55 seconds after the figure appears.
        foreach (var moment in new[] { 0.3, 0.8, 0.8, 0.8, 0.35, 0.5 })
        {
            await Visitor.Rests(moment);
            Keep("Invitation");
        }
        await Press("Continue");
        await See("Friendship");
        await PressIcon("close");
        await Becomes(() => Scenes.First<UseInvitationTicket>() == null && !box.Errand.IsBusy, "The way back has no end.");
        await Visitor.Rests();
        Keep("Back");
    }

    /// <summary>The list already includes the hearts won, yet they are seen being added.</summary>
    async Task ComeHomeFromDuel()
    {
        var card = (await Server.GetFriendList())!.FriendList![0];
        await Server.TestSetFriendHeart(Server.GetUserKey(), card.FriendKey, 7);
        // The server has 7 hearts, and 5 of them are told to the page as just won. It must
        // therefore begin at 7 - 5 = 2 and count up to 7.
        Doors.Open(SceneNames.FriendDetail, about: new NewFriend(card, 5));
        await Becomes(() => Scenes.First<FriendDetail>() is { Window.State: UIState.Idle }, "His page doesn't open.");
        // Checked as soon as the window is idle, before any rest, because the counting would soon
        // change the number.
        Assert.Equal(2, Page.TicketHearts.Value);
        await Visitor.Rests(0.5);
        Keep("Won hearts");
        await Becomes(() => Page.TicketHearts.Value == 7, "The hearts aren't counted.");
        Keep("Won hearts");
    }

    /// <summary>
    /// Gives the hearts through the dialog and ends with the dialog closed and the page idle, so
    /// calls can follow each other. The footballer needs at least that many hearts left.
    /// </summary>
    async Task GiveHearts(int hearts, string name)
    {
        await Press("Level up");
        await See("Give hearts");
        // The dialog's stepper is the last one among all that are loaded. It has to begin at 1,
        // and the number wanted is then set directly instead of by many presses.
        Assert.Equal(1, Scenes.All<Stepper>().Last().Value);
        Scenes.All<Stepper>().Last().Value = hearts;
        await Visitor.Rests();
        Keep(name);
        await Press("Give hearts");
        for (var i = 0; i < 3; i++)
        {
            await Visitor.Rests(0.7);
            Keep(name);
        }
        // A tap ends the show, the next one the dialog.
        await Visitor.Touches(Screen.Size / 2);
        await Visitor.Rests(0.6);
        Keep(name);
        await CloseDialog();
    }

    /// <summary>
    /// Closes what lies over the page and waits until the page is idle. The limit break and every
    /// gift of hearts end with it, so the next press finds the page ready.
    /// </summary>
    async Task CloseDialog()
    {
        await PressIcon("close");
        await Visitor.Rests(0.5);
        Keep("Afterwards");
        await Becomes(() => !Scenes.First<FriendDetailController>()!.Errand.IsBusy, "The page is still busy.");
    }

    async Task Becomes(Func<bool> condition, string problem) => Assert.True(await Visitor.Waits(condition), problem);
}
