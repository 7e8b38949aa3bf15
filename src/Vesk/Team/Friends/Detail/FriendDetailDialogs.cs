/*
 * Builds the dialogs about one or more cards of a teammate: releasing them, giving hearts, trading
 * hearts for a ticket and raising the limit of a friendship. Each method returns the dialog and
 * reports the user's choice through its answer callback; sending that choice to the server is left
 * to the caller. The dialogs where a number or a limit changes put the value before next to the
 * value after, with rows from DialogParts or hearts from GrowthDialogs.Limits. HeartGift works out
 * what hearts bring.
 */
namespace Vesk.Team;

/// <summary>What a teammate can be given, and what the user gets for it.</summary>
static class FriendDetailDialogs
{
    /// <summary>A footballer goes with all his cards, so the question names their number and the best rank among them.</summary>
    public static Dialog LetGo(IReadOnlyList<FriendPlayer> cards, Action<bool> answer)
    {
        // A card without a master row counts as None. Max needs at least one card;
        // FriendController.LetGo handles an empty choice before it comes here.
        var best = cards.Select(card => Footballer.Of(card).Master?.Ability ?? ABILITY_ID.None).Max();
        var question = cards.Count == 1 ? GameText.GetText("Transfar_Check_One") : $"{GameText.GetText("Label_Friend_ReleaseCount", cards.Count, best)}\n{GameText.GetText("Transfer_Check")}";
        return Ui.Dialog(Icons.Trash, "", question, null,
            Back(() => answer(false)),
            DialogStage.Button(ButtonKind.Danger, GameText.GetText("Delete"), () => answer(true)));
    }

    /// <summary>Asks how many hearts to give; 0 for none. Shows what each number brings.</summary>
    public static Dialog FriendShipLevelUp(FriendPlayerDetail card, int held, Action<int> answer)
    {
        var gift = new HeartGift(card);
        // The upper number is the smaller of the hearts in hand and those that still lead to the
        // limit: 30 held with 12 to go gives 12.
        var (count, stepper) = DialogParts.Count(1, Math.Min(held, gift.Most));
        var (friendship, level) = DialogParts.Compare(Draw.Icon(Icons.Bond), GameText.GetText("Label_Friend_Friendship"), card.BondsLevel);
        var (strength, cp) = DialogParts.Compare(Draw.Icon(Icons.Boost), GameText.GetText("Label_Common_Cp"), card.Cp);
        var (left, hearts) = DialogParts.Compare(HeartIcon, GameText.GetText("Label_Common_Have"), held);
        stepper.Changed = Show;
        // Fills the values after the gift for the starting count, before the user has pressed
        // anything.
        Show(stepper.Value);
        var text = GameText.GetText("Label_Friend_HeartsText");
        if (Footballer.Of(card).Master is { InvitationTicketId: not 0 }) text += "\n" + GameText.GetText("Label_Friend_HeartsTicket");
        // The stepper is read when the button is pressed, not when the dialog is built, so the
        // last chosen count is answered.
        return Ui.Dialog(Icons.Heart, GameText.GetText("Label_Friend_HeartsTitle"), text, DialogParts.Stack(16, count, friendship, strength, left),
            Back(() => answer(0)), DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Friend_HeartsTitle"), () => answer(stepper.Value)));

        // All three rows come from the same count, so they can't disagree: with 30 held and 12
        // given, 18 are left, next to the level and strength for 12.
        void Show(int given)
        {
            level.ShowAfter(gift.LevelAfter(given));
            cp.ShowAfter(gift.CpAfter(given));
            hearts.ShowAfter(held - given);
        }
    }

    public static Dialog RelationCheck(MD_PlayerMaster player, int hearts, Action<bool> answer)
    {
        // The row runs from the hearts held to what remains after the price: 500 with a price of
        // 200 shows 300. Nothing is spent here.
        var (left, after) = DialogParts.Compare(HeartIcon, GameText.GetText("Label_Common_Have"), hearts);
        after.ShowAfter(hearts - player.InvitationHeart);
        var text = GameText.GetText("Label_Friend_TicketQuestion") + "\n\n" + AboutOf(player.InvitationTicketId);
        return Ui.ItemDialog(LoadAssetUtility.LoadItemIcon(player.InvitationTicketId), "", NameOf(player.InvitationTicketId), text, left,
            Back(() => answer(false)), DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Yes"), () => answer(true)));
    }

    /// <summary>
    /// There is nothing left to decide, so the only button answers true and lets the waiting caller
    /// go on.
    /// </summary>
    public static Dialog RelationResult(int ticket, Action<bool> answer) =>
        Ui.ItemDialog(LoadAssetUtility.LoadItemIcon(ticket), "×1", NameOf(ticket), AboutOf(ticket), null,
            DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Close"), () => answer(true)));

    public static Dialog BreakThroughCheck(FriendPlayerDetail card, int held, Action<bool> answer)
    {
        var needed = Ui.NeededItem();
        needed.ChangeIcon(card.LimitBreakItemId);
        needed.ChangeItemCnt(held);
        needed.ChangeNecessary(card.LimitBreakItemCount);
        var accept = DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Friend_LimitButton"), () => answer(true));
        // Has to come after the held and the necessary numbers are set, as IsEnough judges by
        // them. It is read once, so a later change of the numbers would not reach the button.
        accept.SetEnable(needed.IsEnough);
        // Limits places its hearts around the middle of its parent, so it gets a box with a size
        // of its own for the stack.
        var limits = Actor.WithRect("Limits", rect => rect.SizeDelta = new(DialogParts.Width, 210));
        GrowthDialogs.Limits(limits, card.BondsLevelLimit, card.BondsLevelNextLimit, Palette.Turf500);
        return Ui.Dialog(Icons.Boost, GameText.GetText("Label_Friend_LimitTitle"), GameText.GetText("Label_Friend_LimitText"), DialogParts.Stack(20, limits, needed.Actor),
            Back(() => answer(false)), accept);
    }

    static Picture HeartIcon => Draw.Icon(Icons.Heart, 60, Palette.Flare500, Palette.Flare500);

    static string NameOf(int item) => MasterDataManager.Instance!.GetItemMaster(item)?.Names.ToLString() ?? "";

    static string AboutOf(int item) => TextTags.Literal(MasterDataManager.Instance!.GetItemMaster(item)?.Descriptions.ToLString() ?? "");

    /// <summary>
    /// The way out of each dialog that asks something. The caller passes the answer that means no:
    /// false, or 0 for hearts.
    /// </summary>
    static SimplePressButton Back(Action action) => DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), action);
}
