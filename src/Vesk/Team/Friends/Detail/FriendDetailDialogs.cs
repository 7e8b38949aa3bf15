namespace Vesk.Team;

/// <summary>What a teammate can be given, and what the user gets for it.</summary>
static class FriendDetailDialogs
{
    public static Dialog LetGo(string textID, Action<bool> answer) => Ui.Dialog(Icons.Trash, "", GameText.GetText(textID), null,
        Back(() => answer(false)),
        DialogStage.Button(ButtonKind.Danger, GameText.GetText("Delete"), () => answer(true)));

    /// <summary>How many hearts he shall get; 0 for none.</summary>
    public static Dialog FriendShipLevelUp(int held, Action<int> answer)
    {
        var (count, stepper) = DialogParts.Count(1, held);
        var (left, after) = DialogParts.Compare(HeartIcon, GameText.GetText("Label_Common_Have"), held);
        stepper.Changed = given => after.ShowAfter(held - given);
        after.ShowAfter(held - stepper.Value);
        return Ui.Dialog(Icons.Heart, GameText.GetText("Label_Friend_HeartsTitle"), GameText.GetText("Label_Friend_HeartsText"), DialogParts.Stack(20, count, left),
            Back(() => answer(0)), DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Friend_LevelUp"), () => answer(stepper.Value)));
    }

    public static Dialog RelationCheck(MD_PlayerMaster player, int hearts, Action<bool> answer)
    {
        var (left, after) = DialogParts.Compare(HeartIcon, GameText.GetText("Label_Common_Have"), hearts);
        after.ShowAfter(hearts - player.InvitationHeart);
        return Ui.ItemDialog(LoadAssetUtility.LoadItemIcon(player.InvitationTicketId), "", NameOf(player.InvitationTicketId), GameText.GetText("Label_Friend_TicketQuestion"), left,
            Back(() => answer(false)), DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Yes"), () => answer(true)));
    }

    public static Dialog RelationResult(int ticket, Action<bool> answer) =>
        Ui.ItemDialog(LoadAssetUtility.LoadItemIcon(ticket), "×1", NameOf(ticket), TextTags.Literal(MasterDataManager.Instance!.GetItemMaster(ticket)?.Descriptions.ToLString() ?? ""), null,
            DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Close"), () => answer(true)));

    public static Dialog BreakThroughCheck(FriendPlayerDetail card, int held, Action<bool> answer)
    {
        var needed = Ui.NeededItem();
        needed.ChangeIcon(card.LimitBreakItemId);
        needed.ChangeItemCnt(held);
        needed.ChangeNecessary(card.LimitBreakItemCount);
        var accept = DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Friend_LimitButton"), () => answer(true));
        accept.SetEnable(needed.IsEnough);
        var limits = Actor.WithRect("Limits", rect => rect.SizeDelta = new(DialogParts.Width, 210));
        GrowthDialogs.Limits(limits, card.BondsLevelLimit, card.BondsLevelNextLimit, Palette.Turf500);
        return Ui.Dialog(Icons.Boost, GameText.GetText("Label_Friend_LimitTitle"), GameText.GetText("Label_Friend_LimitText"), DialogParts.Stack(20, limits, needed.Actor),
            Back(() => answer(false)), accept);
    }

    static Picture HeartIcon => Draw.Icon(Icons.Heart, 60, Palette.Flare500, Palette.Flare500);

    static string NameOf(int item) => MasterDataManager.Instance!.GetItemMaster(item)?.Names.ToLString() ?? "";

    static SimplePressButton Back(Action action) => DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), action);
}
