namespace Vesk.Social;

/// <summary>A notice that comes for a moment near the upper edge. Pressed it leads where it speaks of.</summary>
sealed class ChatInformation : Component
{
    const double StaySeconds = 3;

    public required TweenableUI Tween { get; init; }
    public required Image Icon { get; init; }
    public required Label Message { get; init; }
    public required SimplePressButtonPane Button { get; init; }

    /// <param name="overName">Over the name of the place, where people stand right below the buttons. Else below them.</param>
    public static ChatInformation Build(bool overName)
    {
        // Other buttons stand to its right.
        var plate = Ui.Picture(Draw.Toast(), takesTouches: true);
        if (overName) plate.At(28, 34, 752, 152);
        else plate.At(40, 340, 864, 112);
        var icon = Ui.Picture(null).On(plate).Pin(Corner.Left, 32, 0, 64, 64);
        var text = Ui.Text(TextStyles.Body with { MaxLines = 2, MinSize = TextStyles.Smallest }, " ", Palette.TextOnDark).On(plate).Fill(124, 6, 40, 6);
        var tween = Ui.Panel("ChatInformation", PanelMotion.FromTop, plate.Actor);
        return tween.Actor.Add(new ChatInformation { Tween = tween, Icon = icon, Message = text, Button = plate.Actor.Add(new SimplePressButtonPane { SEName = "01" }) });
    }

    /// <summary>Ends when it has gone again.</summary>
    public async Task Show(ChatLine notice, Action open)
    {
        Icon.Picture = Draw.Icon(NoticeDoors.IconOf(notice.Notice), 64, Palette.TextOnDark, Palette.Turf400);
        Message.SetText(notice.Text);
        Button.OnReactionComplete = _ => open();
        Tween.Open();
        await UnscaledSeconds(StaySeconds);
        Tween.Close();
        await Own(Tween.Ended);
    }
}
