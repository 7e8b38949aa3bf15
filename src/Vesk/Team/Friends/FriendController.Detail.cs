/*
 * Connects the controls of a card's page to what they do: turning to a neighbouring card,
 * protecting it, giving hearts, raising the limit and fetching a ticket. The deeds that ask first
 * share one course: a dialog on Stage, the request to the server, then the result or Refuse, a
 * reload, and the closing of Stage. They run as errands, and Turn does nothing while one is busy.
 */
namespace Vesk.Team;

/// <content>What the user does with one card.</content>
sealed partial class FriendController
{
    void BindDetail()
    {
        Detail.Page.Close.OnReactionComplete = _ => Detail.Close();
        Detail.Flick.OnDownComplete = _ => Detail.Close();
        // A flick to the right pulls the card before into view, so it steps back.
        Detail.Flick.OnRightComplete = _ => Turn(-1);
        Detail.Flick.OnLeftComplete = _ => Turn(1);
        Detail.Favorite.OnReactionComplete = _ => Errand.Begin(ChangeFavorite);
        Detail.Delete.OnReactionComplete = _ => Errand.Begin(() => LetGo([Detail.Card!.FriendKey], "Transfar_Check_One"));
        // One button has two uses: at the limit hearts can bring nothing more, so it leads to
        // raising the limit. This is decided at each press, by the card shown then.
        Detail.FriendShipUp.OnReactionComplete = _ => Errand.Begin(FriendDetail.IsAtLimit(Detail.Card!) ? BreakThrough : FriendShipUp);
        Detail.Relation.OnReactionComplete = _ => Errand.Begin(ReceiveTicket);
    }

    /// <summary>To his next card, in the order in which they came.</summary>
    void Turn(int step)
    {
        if (Errand.IsBusy || Detail.Card is not { } card || Cards.Player is not { } player) return;
        // Looked up by key, since a reload brings new objects for the same cards. The shown card
        // has to be among those of Cards.Player, or First throws.
        var place = player.PlayerDetailList.Index().First(entry => entry.Item.FriendKey == card.FriendKey).Index + step;
        // The ends don't join: with three cards, a step on from place 2 gives 3 and is ignored.
        if (place >= 0 && place < player.PlayerDetailList.Count) Detail.Show(player.PlayerDetailList[place], player.BasePlayer.Heart);
    }

    async Task ChangeFavorite()
    {
        var card = Detail.Card!;
        // No answer at all counts as a refusal too. The reload follows in both cases, so the page
        // shows what the server holds.
        if (await Own(Server.LockFriend(card.FriendKey, !card.Locked)) is not { Ok: true }) await Refuse();
        await Reload();
    }

    async Task FriendShipUp()
    {
        var hearts = await Own(Stage.Ask<int>(0, answer => FriendDetailDialogs.Hearts(Cards.Player!.BasePlayer.Heart, answer)));
        if (hearts > 0)
        {
            // Both levels are needed for the animation, so a success without them is treated like
            // a refusal.
            if (await Own(Server.HeartToFriendshipPoint(Detail.Card!.FriendKey, hearts)) is { Ok: true, FriendBonds: { BeforeBonds: { } before, AfterBonds: { } after } })
                await Own(Stage.Ask<bool>(true, answer => FriendDetailDialogs.LevelUp(before, after, answer)));
            else await Refuse();
            await Reload();
        }
        await Own(Stage.Close());
    }

    async Task BreakThrough()
    {
        var card = Detail.Card!;
        // The dialog compares the held items with the needed ones, so their number has to be fresh
        // before it is built.
        await Own(World.FetchPurse());
        if (await Own(Stage.Ask<bool>(false, answer => FriendDetailDialogs.BreakLimit(card, World.GetItemInventryCount(card.LimitBreakItemId), answer))))
        {
            if (await Own(Server.UseLimitBreakItem(card.FriendKey)) is { Ok: true }) await Own(Stage.Ask<bool>(true, answer => FriendDetailDialogs.LimitBroken(card, answer)));
            else await Refuse();
            await Reload();
        }
        await Own(Stage.Close());
    }

    /// <summary>With it the footballer can be invited once more.</summary>
    async Task ReceiveTicket()
    {
        var card = Detail.Card!;
        if (Footballer.Of(card).Master is not { } master) return;
        if (await Own(Stage.Ask<bool>(false, answer => FriendDetailDialogs.Ticket(master, Cards.Player!.BasePlayer.Heart, answer))))
        {
            if (await Own(Server.GetInvitationTicket(card.FriendKey)) is { Ok: true }) await Own(Stage.Ask<bool>(true, answer => FriendDetailDialogs.TicketReceived(master.InvitationTicketId, answer)));
            else await Refuse();
            await Reload();
        }
        await Own(Stage.Close());
    }

    /// <summary>
    /// Closes Stage itself because ChangeFavorite doesn't. The other deeds close it once more at
    /// their end.
    /// </summary>
    async Task Refuse()
    {
        await Own(Stage.Tell(GameText.GetText("Label_Common_Failed")));
        await Own(Stage.Close());
    }
}
