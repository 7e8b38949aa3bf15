/*
 * Shows a dialog about a running event, asking the server at most once in 24 hours. Tell ends at
 * once if it is too early or no event is on; otherwise it fetches the banner and waits for the
 * dialog's answer. The two page buttons leave the dialog open, and its close button gives the
 * answer.
 */
using System.Globalization;

namespace Vesk.Home;

/// <summary>Asks the server once in 24 hours whether an event is on, and leads to its page.</summary>
sealed class PopupEventNotice : Component, INotice
{
    const string CheckKey = "EventCheck";

    /// <summary>
    /// Affects only how the time is written: subtracting two DateTimeOffset values compares
    /// instants, whatever their offsets.
    /// </summary>
    static readonly TimeSpan zone = TimeSpan.FromHours(-7);

    public required DialogStage Stage { get; init; }

    public async Task Tell()
    {
        if (!IsTimeToAsk()) return;
        if (await Own(ZRConnectionManager.Instance!.CheckPopupEvent()) is not { HasEvent: true } running) return;
        // Without an address there is no banner, and Build leaves the picture out.
        var banner = running.BannerUrl is { Length: > 0 } address ? await Own(ThumbnailFile.Fetch(address)) : null;
        await Own(Stage.Ask(true, answer => Build(running, banner, () => answer(true))));
    }

    /// <summary>The time is stored before the server is asked, so that a failure isn't repeated for 24 hours.</summary>
    static bool IsTimeToAsk()
    {
        var now = new DateTimeOffset(Time.UtcNow).ToOffset(zone);
        // Days drops the fraction, so 23 hours and 59 minutes count as 0 and 24 hours as 1. A
        // missing or unreadable time lets the question through.
        if (DateTimeOffset.TryParse(LocalSaveDataManager.LoadString(CheckKey), CultureInfo.InvariantCulture, DateTimeStyles.None, out var last) && (now - last).Days < 1) return false;
        LocalSaveDataManager.SaveValue(CheckKey, now.ToString(CultureInfo.InvariantCulture));
        return true;
    }

    Dialog Build(PopupEventResponse running, Picture? banner, Action close)
    {
        var all = DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Label_Event_All"), () => Run(OpenList), sound: UiSound.Press);
        var details = DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Event_Details"), () => OpenPage(running.EventPageUrl), sound: UiSound.Press);
        var dialog = Ui.PictureDialog(Draw.DialogPitch(), running.Title ?? "", "", null, all, details);
        if (banner != null) Ui.Picture(banner).On(dialog.Head).Across(130, 230, 30).KeepsAspect = true;
        dialog.AddClose().OnReactionComplete = _ => close();
        return dialog;
    }

    async Task OpenList()
    {
        // A failed answer becomes null, which OpenPage turns into the failure message.
        OpenPage((await Own(ZRConnectionManager.Instance!.GetInformationUrl())) is { Ok: true } pages ? pages.GetEventListUrl() : null);
    }

    void OpenPage(string? address)
    {
        if (address is { Length: > 0 }) CommonWebViewDialog.Open(Stage, address, GameText.GetText("Label_Map_Event"));
        else Dialogs.Instance!.Tell(GameText.GetText("Label_Common_Failed")).Forget();
    }
}
