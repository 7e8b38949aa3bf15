namespace Vesk.Social;

/// <summary>A notice that comes for a moment. Pressed it leads where it speaks of.</summary>
sealed class ChatInformation : Component
{
    /// <summary>Beside a head.</summary>
    const float SmallWidth = 404;

    const float StaySeconds = 3, TextWidth = 310;

    public required TweenableUI Tween { get; init; }
    public required Image Plate { get; init; }
    public required Image Icon { get; init; }
    public required Label Message { get; init; }
    public required SimplePressButtonPane Button { get; init; }

    /// <summary>Says that a press leads on. Beside a head there is no room for it.</summary>
    public required Image Arrow { get; init; }

    /// <summary>Where it lies beside somebody's head; null where it has the whole width.</summary>
    public Func<float>? Top { get; init; }

    public static ChatInformation Build(Func<float>? top = null)
    {
        var plate = Ui.Picture(Draw.Toast(), takesTouches: true).At(40, 340, top == null ? 864 : SmallWidth, 112);
        var icon = Ui.Picture(null).On(plate);
        var text = Ui.Text(TextStyles.Body with { MaxLines = 2, MinSize = TextStyles.Smallest }, " ", Palette.TextOnDark).On(plate);
        if (top == null)
        {
            icon.Pin(Corner.Left, 32, 0, 64, 64);
            text.Fill(124, 6, 84, 6);
        }
        else
        {
            icon.Pin(Corner.TopLeft, -20, -12, 64, 64);
            text.Style = text.Style with { Font = TextStyles.Bold, Size = 32, MaxLines = 4 };
            text.At(66, 18, TextWidth, 44);
        }
        var arrow = Ui.Icon(Icons.Next, 44, Palette.TextOnDark).On(plate).Pin(Corner.Right, -28);
        var tween = Ui.Panel("ChatInformation", top == null ? PanelMotion.FromTop : PanelMotion.FromLeft, plate.Actor);
        // In a wide window where it waits can be seen.
        tween.OpenType = tween.CloseType = OpenCloseType.Fade | OpenCloseType.Move;
        return tween.Actor.Add(new ChatInformation { Tween = tween, Plate = plate, Icon = icon, Message = text, Arrow = arrow, Button = plate.Actor.Add(new SimplePressButtonPane()), Top = top });
    }

    /// <summary>Ends when it has gone again.</summary>
    public async Task Show(ChatLine notice, Action open)
    {
        var icon = NoticeDoors.IconOf(notice.Notice);
        Icon.Picture = Top == null ? Draw.Icon(icon, 64, Palette.TextOnDark, Palette.Turf400) : Draw.Disc(icon, Palette.Turf500, Palette.TextOnTurf);
        Message.SetText(notice.Text);
        Arrow.Actor.ActiveSelf = Top == null && NoticeDoors.Leads(notice.Notice);
        if (Top is { } top)
        {
            var height = MathF.Ceiling(Message.PreferredHeight);
            Message.At(66, 18, TextWidth, height);
            Plate.At(34, top(), SmallWidth, height + 36);
        }
        Button.OnReactionComplete = _ => open();
        UiSound.Play("Notice");
        Tween.Open();
        await UnscaledSeconds(StaySeconds);
        Tween.Close();
        await Own(Tween.Ended);
    }
}
