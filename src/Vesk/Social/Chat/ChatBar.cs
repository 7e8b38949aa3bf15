/*
 * Builds a one-line bar and fills it with an icon, an author's name and a message. Build creates
 * the parts without placing the two labels; Show sets their texts and then places them, since the
 * message begins where the measured name ends. Show can be called again for each new line, as it
 * sets everything that depends on it.
 */
namespace Vesk.Social;

/// <summary>The last line of the chosen chat, along the lower edge. Pressing it opens the whole chat.</summary>
sealed class ChatBar : Component
{
    public const float Height = 100;

    public required TweenableUI Panel { get; init; }
    public required SimplePressButtonPane OpenButton { get; init; }
    public required Image RecentCategory { get; init; }
    public required Label RecentUserNameText { get; init; }
    public required Label RecentChatText { get; init; }

    public static ChatBar Build()
    {
        var plate = Ui.Picture(Draw.Chip(), takesTouches: true).Pin(Corner.Bottom, 0, 40, 1008, Height);
        var icon = Ui.Picture(null).On(plate).Pin(Corner.Left, 26, 0, 56, 56);
        var name = Ui.Text(TextStyles.Row.InOneLine() with { Size = 36 }, "", Palette.TextOnDarkAccent).On(plate);
        var text = Ui.Text(TextStyles.Body.InOneLine() with { MinSize = TextStyles.Body.Size }, "", Palette.TextOnDark).On(plate);
        Ui.Icon(Icons.Up, 52, Palette.TextOnDark).On(plate).Pin(Corner.Right, -26);
        var button = plate.Actor.Add(new SimplePressButtonPane());
        var panel = Ui.Panel("ChatBar", PanelMotion.Fade, plate.Actor);
        return panel.Actor.Add(new ChatBar { Panel = panel, OpenButton = button, RecentCategory = icon, RecentUserNameText = name, RecentChatText = text });
    }

    /// <param name="line">Null while nobody has said anything.</param>
    public void Show(ChatLine? line, string icon)
    {
        const float left = 100, right = 96, mostName = 300, gap = 18;
        RecentCategory.Picture = Draw.Icon(icon, 60, Palette.TextOnDark, Palette.Turf400);
        // A line without an author or name gets a general caption as its name.
        var name = line?.Author?.Name ?? GameText.GetText("Chat_NotificationButton");
        RecentUserNameText.SetText(line == null ? "" : name + GameText.GetText("Label_Chat_AfterName"));
        // Line breaks become spaces, because the label has just one line.
        RecentChatText.SetText(line?.Text.ReplaceLineEndings(" ") ?? GameText.GetText("Label_Chat_Empty"));
        // Measured after the text was set, rounded up and limited to 300. A name of 180.4 gets
        // 181, so the message starts at 100 + 181 + 18 = 299. Without a line the width is 0 and
        // the message starts at 100, though the label itself keeps a width of 1.
        var width = line == null ? 0 : MathF.Min(mostName, MathF.Ceiling(RecentUserNameText.PreferredWidth));
        RecentUserNameText.Pin(Corner.Left, left, 0, MathF.Max(1, width), 60);
        RecentChatText.Fill(left + (width > 0 ? width + gap : 0), 0, right);
    }
}
