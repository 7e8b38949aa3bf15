namespace Vesk;

/// <summary>Dialogs about the user's footballers, for <see cref="DialogStage.Ask{T}"/>.</summary>
public static class FriendDialogs
{
    /// <summary>Shows the silver coins for those released.</summary>
    public static Dialog Transfer(int value, Action<bool> answer)
    {
        var dialog = Ui.Dialog(Icons.People, "", GameText.GetText("Label_Friend_Released"), DialogParts.Price(paid: false, value, 96).Line,
            DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Close"), () => answer(true)));
        dialog.AddClose();
        return dialog;
    }
}
