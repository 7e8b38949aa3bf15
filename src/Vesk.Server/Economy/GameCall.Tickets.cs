namespace Vesk.Server;

/// <content>Invitation tickets, which are bought with hearts and bring new friend players.</content>
sealed partial class GameCall
{
    public async Task<InvitationTicketResponse?> GetInvitationTicket(Ulid friendKey)
    {
        var player = Master.Players[EditFriendPlayer(friendKey).MasterId];
        if (HeartsFor(player.BaseId) < player.InvitationHeart) throw new Refusal(ERROR_CODE.FriendBaseStateHeartIsNotEnough);
        if (!Fits(new(1, 0))) throw new Refusal(ERROR_CODE.UserItemLimitOfItemTotalCount);
        GiveHearts(player.BaseId, -player.InvitationHeart);
        return new() { InvitationTicket = Give(PRESENT_TYPE.Item, player.InvitationTicketId, 1) };
    }

    public async Task<InvitationFriendResponse?> UseInvitationTicket(int ticketId)
    {
        if (Master.Items.Find(ticketId)?.InvitationValue is not { } ticket || CountItem(ticketId) < 1)
            throw new Refusal(ERROR_CODE.NoInvitationTicket);
        if (!HasRoomForFriendPlayer()) throw new Refusal(ERROR_CODE.UserFriendPlayerLimitOfFriendPlayerCount);
        TakeItem(ticketId, 1);
        return new() { Friend = Give(PRESENT_TYPE.FriendPlayer, Draw(ticketId, ticket).MasterId, 1) };
    }

    /// <summary>Draws somebody new as long as there is anybody. Users who have them all meet an old friend again, who brings hearts.</summary>
    MD_PlayerMaster Draw(int ticketId, InvitationItemEffectValue ticket)
    {
        var level = World.Growth.LevelFor(Read<Profile>().Exp).Level;
        var invited = Master.Players.Rows
            .Where(player => TicketKind(player.Ability) == (ticketId >> 24 & 0xF) && World.Programme.Cast.Comes(player, level))
            .Where(player => ticket.Position == POSITION_ID.None || ticket.Position == player.Position)
            .ToLookup(player => HasFriendPlayer(player.MasterId));
        if (invited[false].Any()) return Random.Shared.GetItems([.. invited[false]], 1)[0];
        if (!invited[true].Any()) throw new Refusal(ERROR_CODE.ItemNotUse);
        var friend = Random.Shared.GetItems([.. invited[true]], 1)[0];
        GiveHearts(friend.BaseId, World.Growth.Income.HeartsForWin.First(row => row.Rank == friend.Ability).Hearts);
        return friend;
    }

    /// <summary>Tickets distinguish ranks only by letter: D 1, C 2, B 3, A 4, S 5.</summary>
    static int TicketKind(ABILITY_ID rank) => rank == ABILITY_ID.D ? 1 : ((int)rank - (int)ABILITY_ID.C) / 3 + 2;
}
