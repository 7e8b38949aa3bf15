namespace Vesk.Social;

/// <summary>A notice that comes for a moment. Pressed it leads where it speaks of.</summary>
sealed class ChatInformation : Component
{
    /// <summary>How wide it can be beside a head, and where there is none.</summary>
    public const float BesideHead = 404, Wide = 864;

    const float StaySeconds = 3;

    public required TweenableUI Tween { get; init; }
    public required Image Plate { get; init; }
    public required Image Icon { get; init; }
    public required Label Message { get; init; }
    public required SimplePressButtonPane Button { get; init; }

    /// <summary>Says that a press leads on. Beside a head there is no room for it.</summary>
    public required Image Arrow { get; init; }

    /// <summary>How much room there is where somebody's head may be in the way; null where there never is one.</summary>
    public Func<float>? Room { get; init; }

    public static ChatInformation Build(Func<float>? room = null)
    {
        var plate = Ui.Picture(Draw.Toast(), takesTouches: true).At(40, 340, room == null ? Wide : BesideHead, 112);
        var icon = Ui.Picture(null).On(plate);
        var text = Ui.Text(TextStyles.Body with { MaxLines = 2, MinSize = TextStyles.Smallest }, " ", Palette.TextOnDark).On(plate);
        if (room == null)
        {
            icon.Pin(Corner.Left, 32, 0, 64, 64);
            text.Fill(124, 6, 84, 6);
        }
        else
        {
            icon.Pin(Corner.TopLeft, -20, -12, 64, 64);
            text.Style = text.Style with { Font = TextStyles.Bold, Size = 32, MaxLines = 4 };
        }
        var arrow = Ui.Icon(Icons.Next, 44, Palette.TextOnDark).On(plate).Pin(Corner.Right, -28);
        var tween = Ui.Panel("ChatInformation", room == null ? PanelMotion.FromTop : PanelMotion.FromLeft, plate.Actor);
        // In a wide window where it waits can be seen.
        tween.OpenType = tween.CloseType = OpenCloseType.Fade | OpenCloseType.Move;
        return tween.Actor.Add(new ChatInformation { Tween = tween, Plate = plate, Icon = icon, Message = text, Arrow = arrow, Button = plate.Actor.Add(new SimplePressButtonPane()), Room = room });
    }

    /// <summary>Ends when it has gone again.</summary>
    public async Task Show(ChatLine notice, Action open)
    {
        var icon = NoticeDoors.IconOf(notice.Notice);
        Icon.Picture = Room == null ? Draw.Icon(icon, 64, Palette.TextOnDark, Palette.Turf400) : Draw.Disc(icon, Palette.Turf500, Palette.TextOnTurf);
        Message.SetText(notice.Text);
        Arrow.Actor.ActiveSelf = Room == null && NoticeDoors.Leads(notice.Notice);
        if (Room?.Invoke() is { } width)
        {
            Message.At(66, 18, width - 94, 400);
            var height = MathF.Ceiling(Message.PreferredHeight);
            Message.At(66, 18, width - 94, height);
            Plate.At(34, 384, width, height + 36);
        }
        Button.OnReactionComplete = _ => open();
        UiSound.Play("Notice");
        Tween.Open();
        await UnscaledSeconds(StaySeconds);
        Tween.Close();
        await Own(Tween.Ended);
    }
}
