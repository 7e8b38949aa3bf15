namespace Vesk;

/// <content>Dialogs about presents, for <see cref="DialogStage.Ask{T}"/>.</content>
public static partial class Ui
{
    /// <summary>Says where to find the part of a gift that had no room; empty if there is none.</summary>
    public static string KeptText(int kept) => kept > 0 ? GameText.GetText("Label_Present_Kept", kept.Show()) : "";

    /// <summary>One thing that was received.</summary>
    /// <param name="kept">How many found no room and wait in the present box.</param>
    public static Dialog OneReceive(PresentData present, Action<bool> answer, int kept = 0)
    {
        var text = $"{TextTags.Literal(present.Name)}\n\n{KeptText(kept)}".Trim();
        var dialog = ItemDialog(null, "", GameText.GetText("Label_Present_Received"), text, null, SeenButton(answer));
        if (dialog.Head is ItemTile tile) present.ShowOn(tile);
        return dialog;
    }

    /// <summary>Everything that was received at once.</summary>
    /// <param name="kept">How many found no room and wait in the present box.</param>
    public static Dialog AllReceive(IReadOnlyList<PresentData> presents, Action<bool> answer, int kept = 0)
    {
        const float line = 202, mostLines = 4.6f;
        var list = InfiniteList(ReceivedRow, (index, row) => Fill(row, presents[index]), padding: 0);
        var frame = Actor.WithRect("Received", rect => rect.SizeDelta = new(DialogParts.Width, MathF.Min(presents.Count, mostLines) * line));
        list.On(frame).Fill();
        list.Init(presents.Count);
        var dialog = Dialog(Icons.Present, GameText.GetText("Label_Present_Received"), KeptText(kept), frame, SeenButton(answer));
        dialog.AddClose();
        return dialog;

        static void Fill(Row row, PresentData present)
        {
            row.Set(null, present.Name, present.Title == present.Name ? "" : present.Title);
            present.ShowOn(row.Tile!);
        }
    }

    /// <summary>Says that there is no room for something, and offers more.</summary>
    /// <param name="isAll">For several things.</param>
    public static Dialog LackOfSpace(ExtensionType type, bool isAll, Action<bool> answer)
    {
        var no = DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(false));
        var yes = DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Items_MoreRoom"), () => answer(true));
        return type == ExtensionType.Friend
            ? Dialog(Icons.Locker, "", GameText.GetText("FriendLimitMessage"), null, no, yes)
            : Dialog(Icons.Bag, GameText.GetText("Label_Items_FullTitle"), GameText.GetText(NoRoomText(isAll)), null, no, yes);
    }

    internal static string NoRoomText(bool isAll) => isAll ? "presentBox_CantReceiveItems_limit" : "presentBox_CantReceiveItem_limit";

    static Row ReceivedRow()
    {
        var row = ItemRow(null, "", "");
        row.Actor.Get<Image>()!.Picture = Draw.Strip();
        row.Rect.SizeDelta = new(DialogParts.Width, row.Rect.Height);
        row.Wraps = true;
        return row;
    }

    static SimplePressButton SeenButton(Action<bool> answer) => DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Close"), () => answer(true), sound: UiSound.Back);
}
