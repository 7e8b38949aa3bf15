/*
 * Builds two dialogs, the terms and a notice about the location, and leads the user through them
 * in that order. Start gives fixed actions to the buttons for reading and declining, while
 * OpenMainWindow waits for the two confirming buttons in turn. Acceptance is saved only after the
 * second, so a restart in between brings the terms up again.
 */
namespace Vesk.Start;

/// <summary>Has the user accept the terms, which this device remembers, and says that their real position is never asked for.</summary>
sealed class TermsOfUseUI : Component
{
    const string AcceptedKey = "TermsAccepted";

    /// <summary>
    /// Compares with the 1 that OpenMainWindow saves; any other number has the title show the
    /// terms.
    /// </summary>
    public static bool AreAccepted => LocalSaveDataManager.LoadInt(AcceptedKey) == 1;

    public required Dialog MainWindow { get; init; }
    public required SimplePressButtonPane TermsOfUseButton { get; init; }
    public required SimplePressButtonPane PrivacyPolicyButton { get; init; }
    public required SimplePressButtonPane ReturnButton { get; init; }
    public required SimplePressButtonPane OkButton { get; init; }
    public required Dialog LocationNotice { get; init; }
    public required SimplePressButtonPane LocationOk { get; init; }

    /// <summary>Where the pages open.</summary>
    public required Canvas ParentCanvas { get; init; }

    /// <summary>
    /// The returned group holds both dialogs, and the caller still has to put it on a canvas. The
    /// canvas passed in is only where the web pages open.
    /// </summary>
    public static TermsOfUseUI Build(Canvas parentCanvas)
    {
        var (use, privacy) = (Page(Icons.Page, "Label_Terms_Use"), Page(Icons.Lock, "Label_Terms_Privacy"));
        // Two rows of 124 with a gap of 16: the second begins at 124 + 16 = 140 and ends at 140 +
        // 124 = 264, the height given here.
        var pages = Actor.WithRect("Pages", rect => rect.SizeDelta = new(828, 264));
        use.On(pages).Across(0, 124, 0);
        privacy.On(pages).Across(140, 124, 0);

        var back = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Word_Return"));
        var accept = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Terms_Accept"), Icons.Check);
        var window = Ui.Dialog(Icons.Ball, GameText.GetText("Label_Terms_Title"), GameText.GetText("Label_Terms_Text"), pages, back, accept);
        var ok = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("OK"));
        var notice = Ui.Dialog(Icons.Warp, "", GameText.GetText("Label_Terms_Location"), null, ok);

        window.Card.Add(new ArrowKeys());

        // Below the name of the game.
        window.Card.Pin(Corner.Middle, 0, -258);
        notice.Card.Pin(Corner.Middle, 0, -258);
        // The title dims the screen for all of them.
        window.Background.Picture = notice.Background.Picture = null;
        (back.SEName, accept.SEName, ok.SEName) = (UiSound.Back, UiSound.Confirm, UiSound.Confirm);
        return Ui.Group("Terms", window.Actor, notice.Actor).Add(new TermsOfUseUI
        {
            MainWindow = window,
            TermsOfUseButton = use.Button!,
            PrivacyPolicyButton = privacy.Button!,
            ReturnButton = back,
            OkButton = accept,
            LocationNotice = notice,
            LocationOk = ok,
            ParentCanvas = parentCanvas
        });
    }

    /// <summary>Completes when the user has accepted. Declining restarts the game.</summary>
    public async Task OpenMainWindow()
    {
        MainWindow.Open();
        await PressOf(OkButton);
        await Own(MainWindow.GiveWayTo(LocationNotice));
        await PressOf(LocationOk);
        // Saved before the notice closes, so a restart during the closing doesn't ask for the
        // terms again.
        LocalSaveDataManager.SaveValue(AcceptedKey, 1);
        await Own(LocationNotice.Close());
    }

    protected override void Start()
    {
        TermsOfUseButton.OnReactionComplete = _ => OpenPage("Use", "Label_Terms_Use");
        PrivacyPolicyButton.OnReactionComplete = _ => OpenPage("Privacy", "Label_Terms_Privacy");
        ReturnButton.OnReactionComplete = _ => SystemBuilder.ForceReboot();
    }

    void OpenPage(string name, string title) =>
        CommonWebViewDialog.Open(ParentCanvas, $"{Config.RestServer}/web/api/Terms/{name}?lang={SystemSetting.GetLangCode()}", GameText.GetText(title));

    /// <summary>
    /// Sets the button's action anew at each call, so only a press made after the waiting began
    /// counts. A second press does no harm: TrySetResult ignores it, where SetResult would throw.
    /// </summary>
    Task PressOf(SimplePressButtonPane button)
    {
        var press = new TaskCompletionSource();
        button.OnReactionComplete = _ => press.TrySetResult();
        return Own(press.Task);
    }

    static Row Page(string icon, string text)
    {
        var row = Ui.Strip(Draw.Flat(Draw.PaleGround, 22), GameText.GetText(text), opens: true);
        row.Picture.Pin(Corner.Left, 20, 0, 88, 88);
        Ui.Icon(icon, 56).On(row.Picture).Pin(Corner.Middle);
        return row;
    }
}
