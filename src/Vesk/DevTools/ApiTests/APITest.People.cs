/*
 * Exercises the user's account and social requests: details, name, position, supported team, login
 * bonus, follows and mutes. A change is usually followed by a second request that reads the new
 * state back. GetUserDetailTest joins a second player if none is held yet and remembers that
 * player's deck key. The follow tests play both sides, with the other player's Hub asking and the
 * user's Server answering. GetFollowList expects a follow to exist already, which
 * AllowUnapprovedFollowRequest or Befriend creates.
 */
namespace Vesk.DevTools;

/// <content>Users, their names, places and positions, and whom they follow, like or mute.</content>
public sealed partial class APITest
{
    async Task GetUserDetailTest()
    {
        Judge.Begin(nameof(GetUserDetailTest));
        // Joins once and keeps the player, so a later run reuses the same one.
        other ??= await Own(OtherPlayer.Join());
        var detail = await Judge.Does(Server.GetUserDetail(other.Key), detail => detail.Key == other.Key);
        // Without a state or a deck in the reply, the key falls back to its default value.
        _otherDeckKey = detail.OtherUserState?.Deck?.DeckKey ?? default;
        // The id from the first reply must lead back to the same key, which ties both lookups to
        // one user.
        await Judge.Does(Server.GetUserDetailById(detail.Id), same => same.Key == other.Key);
        await Judge.Refuses(Server.GetUserDetail(nobody));
    }

    async Task CheckUserName()
    {
        Judge.Begin(nameof(CheckUserName));
        await Judge.Does(Server.CheckUserName(OK_NAME));
        await Judge.Refuses(Server.CheckUserName(NG_NAME));
    }

    /// <summary>A ticket pays for a new name, but not for one that is refused.</summary>
    async Task ChangeUserName()
    {
        // With no ticket even the good name is refused. With one ticket the bad name is refused
        // and the count stays 1, then the good name takes it to 0.
        await TestSetUserItem(LocalItemUtility.NAME_TICKET, 0);
        Judge.Begin(nameof(ChangeUserName));
        await Judge.Refuses(Server.ChangeUserName(OK_NAME));
        await TestSetUserItem(LocalItemUtility.NAME_TICKET, 1);
        await Judge.Refuses(Server.ChangeUserName(NG_NAME));
        Judge.Equal(1, await Held(LocalItemUtility.NAME_TICKET));
        await Judge.Does(Server.ChangeUserName(OK_NAME));
        Judge.Equal(0, await Held(LocalItemUtility.NAME_TICKET));
        Judge.Equal(OK_NAME, (await GetUserDetailSelfTest()).Name);
    }

    async Task ChangeUserPosition()
    {
        // Picks whichever of the two positions the user doesn't have, so the request is a real
        // change on repeated runs too.
        var position = user.Position == SET_POSITION ? SET_POSITION2 : SET_POSITION;
        Judge.Begin(nameof(ChangeUserPosition));
        await Judge.Refuses(Server.ChangeUserPosition(POSITION_ID.None));
        // The position is marked as learned before the user asks to play in it.
        await Server.TestSetUserPosition(user.Key, position, isLearned: true);
        await Judge.Does(Server.ChangeUserPosition(position));
        Judge.Equal(position, (await GetUserDetailSelfTest()).Position);
    }

    async Task ChangeSupportTeam()
    {
        Judge.Begin(nameof(ChangeSupportTeam));
        // Skips the current team, as asking for it again would prove nothing. First throws if the
        // table has no other team.
        var team = Tables.TeamMasterList.First(team => team.TeamId != user.SupportTeamId).TeamId;
        await Judge.Does(Server.ChangeSupportTeam(team));
        Judge.Equal(team, (await GetUserDetailSelfTest()).SupportTeamId);
    }

    /// <summary>The bonus goes into the present box.</summary>
    async Task CheckLoginBonusSuccess()
    {
        // Counted before the bonus is claimed, for comparison afterwards. If the reply lists no
        // bonus, the box isn't read again.
        var before = (await GetPresentBoxListSuccess()).ItemList!.Length;
        Judge.Begin(nameof(CheckLoginBonusSuccess));
        var bonus = await Judge.Does(Server.CheckLoginBonus());
        if (bonus.BonusList is { Length: > 0 }) Judge.Holds((await GetPresentBoxListSuccess()).ItemList!.Length >= before);
    }

    async Task SendFollowRequest()
    {
        Judge.Begin(nameof(SendFollowRequest));
        await Judge.Does(Server.SendFollowRequest(Other.Key));
        // An unknown user and the user's own key must both be refused, while the request to the
        // other player stays open for the list check below.
        await Judge.Refuses(Server.SendFollowRequest(nobody));
        await Judge.Refuses(Server.SendFollowRequest(user.Key));
        Judge.Begin("FollowRequestList");
        await Judge.Does(Server.GetFollowRequestList(), list => list.UserList!.Any(asked => asked.Key == Other.Key));
        Judge.Begin("RemoveFollowRequest");
        await Judge.Does(Server.RemoveFollowRequest(Other.Key));
        await Judge.Does(Server.GetFollowRequestList(), list => list.UserList!.All(asked => asked.Key != Other.Key));
    }

    async Task AllowUnapprovedFollowRequest()
    {
        Judge.Begin("GetUnapprovedFollowRequestList");
        // Sent over the other player's connection, so the user is the one who is asked.
        await Other.Hub.SendFollowRequest(user.Key);
        await Judge.Does(Server.GetUnapprovedFollowRequestList(), list => list.UserList!.Any(asking => asking.Key == Other.Key));
        Judge.Begin("RejectUnapprovedFollowRequest");
        await Judge.Does(Server.RejectUnapprovedFollowRequest(Other.Key));
        // A rejected request must not leave a follow behind.
        await Judge.Does(Server.GetFollowList(), list => list.UserList!.All(followed => followed.Key != Other.Key));
        // The rejection used up the first request, so approval needs a new one.
        await Other.Hub.SendFollowRequest(user.Key);
        Judge.Begin(nameof(AllowUnapprovedFollowRequest));
        await Judge.Does(Server.AllowUnapprovedFollowRequest(Other.Key));
        await GetFollowList();
    }

    async Task GetFollowList()
    {
        Judge.Begin(nameof(GetFollowList));
        await Judge.Does(Server.GetFollowList(), list => list.UserList!.Any(followed => followed.Key == Other.Key));
    }

    async Task Befriend()
    {
        // Takes the same route as the approval test without its checks on rejection, for tests
        // that just need a follow in place.
        await Other.Hub.SendFollowRequest(user.Key);
        Judge.Begin(nameof(Befriend));
        await Judge.Does(Server.AllowUnapprovedFollowRequest(Other.Key));
    }

    async Task LookAtFollower()
    {
        Judge.Begin("GetFollowUserTopic");
        await Judge.Does(Server.GetFollowUserTopic(Other.Key, limit: 100));
        Judge.Begin("GetFollowUserGameResults");
        await Judge.Does(Server.GetFollowUserGameResults(Other.Key, offset: 0, limit: 100));
        Judge.Begin("SendNice");
        await Judge.Does(Server.SendNice(Other.Key));
    }

    async Task RemoveFollow()
    {
        Judge.Begin(nameof(RemoveFollow));
        await Judge.Does(Server.RemoveFollow(Other.Key));
        // The list is read again to prove that the follow is gone. A test that needs it afterwards
        // has to call Befriend first.
        await Judge.Does(Server.GetFollowList(), list => list.UserList!.All(followed => followed.Key != Other.Key));
    }

    async Task SetMute()
    {
        Judge.Begin(nameof(SetMute));
        await Judge.Does(Server.SetMute(Other.Key, true));
        await Judge.Does(Server.GetMuteUserList(), list => list.MuteUsers!.Contains(Other.Key));
        // Muting is undone at the end, so the other player isn't left muted for later tests.
        await Judge.Does(Server.SetMute(Other.Key, false));
        await Judge.Does(Server.GetMuteUserList(), list => !list.MuteUsers!.Contains(Other.Key));
    }

    async Task UpdateViewTimes()
    {
        Judge.Begin(nameof(UpdateViewTimes));
        // These replies are judged without a condition on their content.
        await Judge.Does(Server.UpdateInformationViewTime());
        await Judge.Does(Server.UpdatePresentBoxViewTime());
        await Judge.Does(Server.UpdateUnapprovedFollowRequestViewTime());
        await Judge.Does(Server.UpdateFollowListViewTime());
        await Judge.Does(Server.UpdateItemListViewTime());
        await Judge.Does(Server.UpdateFriendListViewTime());
    }
}
