namespace Vesk.Social;

/// <summary>A notice that pops up for a moment. Pressing it leads to what it is about.</summary>
sealed class ChatInformation : Component
{
    const float StaySeconds = 3;

    public required TweenableUI Tween { get; init; }
    public required Image Icon { get; init; }
    public required Label Message { get; init; }
    public required SimplePressButtonPane Button { get; init; }

    /// <summary>Shows that a press leads somewhere.</summary>
    public required Image Arrow { get; init; }

    public static ChatInformation Build()
    {
        var plate = Ui.Picture(Draw.Toast(), takesTouches: true).At(40, 340, 864, 112);
        var icon = Ui.Picture(null).On(plate).Pin(Corner.Left, 32, 0, 64, 64);
        var text = Ui.Text(TextStyles.Body with { MaxLines = 2, MinSize = TextStyles.Smallest }, " ", Palette.TextOnDark).On(plate).Fill(124, 6, 84, 6);
        var arrow = Ui.Icon(Icons.Next, 44, Palette.TextOnDark).On(plate).Pin(Corner.Right, -28);
        var tween = Ui.Panel("ChatInformation", PanelMotion.FromTop, plate.Actor);
        // Also fades: in a wide window, the place where it waits is visible.
        tween.OpenType = tween.CloseType = OpenCloseType.Fade | OpenCloseType.Move;
        return tween.Actor.Add(new ChatInformation { Tween = tween, Icon = icon, Message = text, Arrow = arrow, Button = plate.Actor.Add(new SimplePressButtonPane()) });
    }

    /// <summary>Completes when it has disappeared.</summary>
    public async Task Show(ChatLine notice, Action open)
    {
        Icon.Picture = Draw.Icon(NoticeDoors.IconOf(notice.Notice), 64, Palette.TextOnDark, Palette.Turf400);
        Message.SetText(notice.Text);
        Arrow.Actor.ActiveSelf = NoticeDoors.Leads(notice.Notice);
        Button.OnReactionComplete = _ => open();
        UiSound.Play("Notice");
        Tween.Open();
        await UnscaledSeconds(StaySeconds);
        Tween.Close();
        await Own(Tween.Ended);
    }
}
