/*
 * Leads the user through what can be done with one item of the bag, on the stage it shares with
 * Purchases. Open shows the item, waits for a choice, carries out a use or a discard itself and
 * closes the stage. It returns the choice, by which ItemBoxController decides whether to visit the
 * shop, show the items afresh or stop. Use goes three ways: invitation tickets, stadium tickets,
 * and the rest through the dialogs of Purchases.
 */
using Vesk.Town;

namespace Vesk.Economy;

/// <summary>Shows one item of the bag, and lets the user use it or throw it away.</summary>
sealed partial class ItemBoxDialogs : Component
{
    /// <summary>
    /// Upper end of the stepper for discarding, unless the user has fewer: of 1500 items 999 can go
    /// at once, of 40 all 40.
    /// </summary>
    const int MostAtOnce = 999;

    public required StadiumMenuItemUseBuyDialogs Purchases { get; init; }

    static WorldManager World => WorldManager.Instance!;
    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    DialogStage Stage => Purchases.Stage;

    /// <summary>Completes when all is done except for the way to the shop, which is the caller's.</summary>
    public async Task<ItemChoice> Open(int itemID)
    {
        // For an unknown item no dialog opens, and Leave ends the caller's loop.
        if (MasterDataManager.Instance!.GetItemMaster(itemID) is not { } item) return ItemChoice.Leave;
        var choice = await Own(Stage.Ask(ItemChoice.Leave, answer => Detail(item, answer)));
        // The choice stays Use even if the user backs out or the server refuses, so the caller
        // reads the items again in either case.
        if (choice == ItemChoice.Use) await Use(item);
        // Here the second dialog's answer replaces the first: whoever goes back from the count
        // ends with Leave.
        if (choice == ItemChoice.Discard) choice = await Discard(item);
        await Own(Stage.Close());
        return choice;
    }

    public static Dialog Detail(MD_ItemMaster item, Action<ItemChoice> answer)
    {
        var tools = Actor.WithRect("Tools", rect => rect.SizeDelta = new(DialogParts.Width, 112));
        Tool(Icons.Shop, "Label_Items_Shop", () => answer(ItemChoice.Shop)).On(tools).Pin(Corner.Left, 0, 0, 403, 112).SEName = UiSound.Confirm;
        Tool(Icons.Trash, "Label_Items_Discard", () => answer(ItemChoice.Discard)).On(tools).Pin(Corner.Right, 0, 0, 403, 112);
        // An item that can't be used from the bag keeps its button, but disabled, and the text
        // then says where it is used.
        var use = DialogStage.Button(CanUse(item) ? ButtonKind.Primary : ButtonKind.Disabled, GameText.GetText("Word_Use"), () => answer(ItemChoice.Use));
        return Card(item, tools, answer, use, CanUse(item) ? "" : "\n\n" + GameText.GetText(WhereToUse(item)));
    }

    /// <summary>
    /// Hands out the stepper so that the caller can read the number once the dialog has been
    /// answered.
    /// </summary>
    public static Dialog DiscardCard(MD_ItemMaster item, out Stepper count, Action<ItemChoice> answer)
    {
        (var strip, count) = DialogParts.Count(1, Math.Min(MostAtOnce, World.GetItemInventryCount(item.ItemId)));
        return Card(item, strip, answer, DialogStage.Button(ButtonKind.Danger, GameText.GetText("Label_Items_Discard"), () => answer(ItemChoice.Discard)));
    }

    /// <summary>
    /// Frame for both dialogs: they differ in the extra part, the main button and the hint. The
    /// hint is added after the description has gone through TextTags.Literal.
    /// </summary>
    static Dialog Card(MD_ItemMaster item, Actor extra, Action<ItemChoice> answer, SimplePressButton action, string hint = "") => Ui.ItemDialog(
        LoadAssetUtility.LoadItemIcon(item.ItemId), World.GetItemInventryCount(item.ItemId).Show(), item.Names.ToLString(), TextTags.Literal(item.Descriptions.ToLString()) + hint, extra,
        DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(ItemChoice.Leave)), action);

    static SimplePressButtonPane Tool(string icon, string textID, Action action)
    {
        var card = Ui.Picture(Draw.Strip(), takesTouches: true);
        var content = Ui.Group("Content").On(card).Fill(24, 0, 24);
        var label = Ui.Text(TextStyles.Row with { Size = 42 }, GameText.GetText(textID)).On(content);
        content.Add(new IconText { Label = label, Icon = Ui.Icon(icon, 56).On(content), Gap = 18 });
        card.Actor.Add(new CardFace { Card = card });
        return card.Actor.Add(new SimplePressButtonPane { OnReactionComplete = _ => action() });
    }

    /// <summary>Everything else is used where it helps: in duels, training and stadiums.</summary>
    static bool CanUse(MD_ItemMaster item) => item.ItemType == ITEM_TYPE.InvitationTicket || item.ItemUseables?.Contains(ITEM_USEABLE_FLAG.Map) == true;

    /// <summary>
    /// Goes by the first flag only, and the order of the cases matters: a check-in pass gets its
    /// own text before Stadium is looked at, but not before HomeStadium. Without a list of flags,
    /// anything but such a pass gets the text for duels.
    /// </summary>
    static string WhereToUse(MD_ItemMaster item) => item.ItemUseables?.FirstOrDefault() switch
    {
        ITEM_USEABLE_FLAG.HomeStadium => "Label_Booster_AtHome",
        _ when item.ItemType == ITEM_TYPE.CheckinPass => "Label_Items_ForCheckIn",
        ITEM_USEABLE_FLAG.Stadium => "Label_Items_ForStadium",
        ITEM_USEABLE_FLAG.Traning => "Label_Items_ForTraining",
        ITEM_USEABLE_FLAG.FriendDetail => "Label_Items_ForTeammate",
        ITEM_USEABLE_FLAG.Formation => "Label_Items_ForEleven",
        ITEM_USEABLE_FLAG.NameChange => "Label_Items_ForName",
        _ => "Label_Items_ForDuel"
    };

    async Task Use(MD_ItemMaster item)
    {
        if (item.ItemType == ITEM_TYPE.InvitationTicket)
        {
            await Invite(item.ItemId);
            return;
        }
        if (item.ItemType == ITEM_TYPE.StadiumTicket)
        {
            await MoveHome(item);
            return;
        }
        // A result other than null means that the item was used; only then is the candy's time
        // worth fetching again.
        var isUsed = await Own(Purchases.OpenItemUseDialog(item.ItemId, null, Server.UseItemOnMap)) != null;
        if (isUsed && item.ItemType == ITEM_TYPE.MovingCandy) await Own(Purchases.FetchMovingCandyTime());
    }

    /// <summary>Moves home to the nearest stadium, once the user has read which one it is.</summary>
    async Task MoveHome(MD_ItemMaster ticket)
    {
        var here = World.CurrentUserLocation;
        var around = await Own(Server.GetTileStadiumsListWaiting(here.Latitude, here.Longitude, isLock: true));
        // MinBy gives null when there are no stadiums around, which the code below tells apart
        // from a nearest stadium that is already home.
        var nearest = (around?.Tiles ?? []).SelectMany(tile => tile.StadiumList ?? []).Select(StadiumInfomation.Of)
            .MinBy(stadium => new Place(here.Latitude, here.Longitude).DistanceTo(new(stadium.Latitude, stadium.Longitude)));
        // The ticket is spent only in the callback given to ChangeHome, one at a time. In the two
        // other cases the user gets a message and the ticket isn't sent.
        if (nearest is { IsHome: false }) await Own(Stage.ChangeHome(nearest, async () => await Server.UseItemOnMap(new() { ItemId = ticket.ItemId, Number = 1 }) is { Ok: true }));
        else await Tell(nearest == null ? GameText.GetText("Word_NotUseMessage", ticket.Names.ToLString()) : GameText.GetText("Label_Stadium_IsHome"), Icons.Home);
    }

    /// <summary>Nobody is invited into a full dressing room.</summary>
    async Task Invite(int ticket)
    {
        // If the list or the limit is missing, the comparison with null is false, so the room
        // doesn't count as full and the server decides.
        var isFull = (await Own(Server.GetFriendList()))?.FriendList?.Length >= World.UserDetail?.UserState?.FriendPlayerMax;
        // With a full room the ticket isn't sent at all. The answer then is null, and the branch
        // below gives the limit as the reason, not a refusal.
        var answer = isFull ? null : await Own(Server.UseInvitationTicket(ticket));
        if (answer is not { Ok: true })
        {
            await Tell(isFull ? GameText.GetText("FriendLimitMessage") : Refusal.Of(answer));
            return;
        }
        if (answer.Friend?.GetFriendPlayer() is not { } player) return;
        // Closes the dialogs before the other scene opens, as the Close in Open is reached only
        // after the visit.
        await Own(Stage.Close());
        await Own(Doors.Visit(SceneNames.Invitation, player));
    }

    async Task<ItemChoice> Discard(MD_ItemMaster item)
    {
        // Filled when the stage builds the card. It is read only after Discard was chosen, which
        // takes a built card, so it isn't null by then.
        Stepper count = null!;
        var choice = await Own(Stage.Ask(ItemChoice.Leave, answer => DiscardCard(item, out count, answer)));
        if (choice != ItemChoice.Discard) return choice;
        // Read once, so that the message names the same number as was sent to the server.
        var number = count.Value;
        var answer = await Own(Server.DropItem(item.ItemId, number));
        if (answer is { Ok: true }) await Tell(GameText.GetText("ItemBox_Delete", item.Names.ToLString(), number.Show(), number.Show()), Icons.Trash);
        else await Tell(Refusal.Of(answer));
        // Still Discard after a refusal, so the caller shows the items as the server has them in
        // both cases.
        return choice;
    }

    Task Tell(string message, string icon = Icons.Info) => Own(Stage.Tell(message, icon: icon, sound: UiSound.Back));
}
