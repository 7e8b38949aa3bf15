namespace Vesk.Social;

/// <summary>The dialogs about codes, on a screen's <see cref="DialogStage"/>.</summary>
static class FollowersDialogs
{
    const int CodeSize = 560, CodePixels = 256;

    /// <summary>Lets the user enter a code until it belongs to somebody.</summary>
    /// <returns>Null if the user gives up.</returns>
    public static Task<UserDetail?> OpenFollowerSearchDialog(this DialogStage stage) => stage.Ask<UserDetail?>(null, answer =>
    {
        var field = Ui.TextField(GameText.GetText("Label_Follower_EnterCode"), maxLength: 40);
        var search = Ui.Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Follower_Search"));
        search.SEName = UiSound.Confirm;
        // Room below the field for the reason of a refusal.
        var room = DialogParts.Stack(0, field.Actor, Actor.WithRect("Room", rect => rect.SizeDelta = new(0, 56)));
        var dialog = Ui.Dialog(Icons.Follow, GameText.GetText("Label_Follower_AddTitle"), "", room,
            DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(null)), search);
        var errand = new Errand(dialog);
        field.Changed += _ => field.SetError(null);
        field.Submitted = _ => errand.Begin(Search);
        search.OnReactionComplete = _ => errand.Begin(Search);
        return dialog;

        async Task Search()
        {
            var (id, ok) = FollowersController.ConvertStrToID(field.Text);
            if (ok && await dialog.Own(ZRConnectionManager.Instance!.GetUserDetailById(id)) is { } user) answer(user);
            else field.SetError(GameText.GetText("Follower_SearchError"));
        }
    });

    /// <summary>Shows a code as a picture for another user's camera.</summary>
    public static Task<bool> OpenQRCodeDialog(this DialogStage stage, string code) => stage.Ask(true, answer =>
    {
        var place = Actor.WithRect("Place", rect => rect.SizeDelta = new(DialogParts.Width, CodeSize));
        Ui.Picture(QRCodeHelper.CreateQRCode(code, CodePixels, CodePixels)).On(place).Pin(Corner.Middle, 0, 0, CodeSize, CodeSize);
        var dialog = Ui.Dialog(Icons.Code, GameText.GetText("Label_Follower_YourCode"), "", place,
            DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Close"), () => answer(true)));
        dialog.AddClose();
        return dialog;
    });
}
