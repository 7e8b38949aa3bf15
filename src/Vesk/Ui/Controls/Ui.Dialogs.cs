namespace Vesk;

public static partial class Ui
{
    const float DialogWidth = 940;

    /// <summary>
    /// A question or a message: a card as high as its content needs, over a dimmed screen; a text that is too long scrolls. Pass the
    /// buttons from left to right, no before yes; escape presses the first, enter the primary one. Tags take effect in the text but
    /// not in the title, so fill in names with <see cref="GameText.GetText(string, ReadOnlySpan{object?})"/>.
    /// </summary>
    /// <param name="extra">Stands between text and buttons, as wide as the card allows; keeps its height.</param>
    public static Dialog Dialog(string icon, string title, string text, Actor? extra = null, params ReadOnlySpan<Component> buttons)
    {
        var head = Picture(Draw.DialogIcon(icon)).Pin(Corner.Top, 0, 74);
        return Dialog(head, 112, title, text, extra, buttons);
    }

    /// <summary>A dialog with nothing over its upper edge: everything to see is inside it.</summary>
    public static Dialog PlainDialog(string title, Actor extra, params ReadOnlySpan<Component> buttons) =>
        Dialog(Picture(null).Pin(Corner.Top), title.Length > 0 ? 56 : 16, title, "", extra, buttons);

    /// <summary>A dialog about one item: its tile lies over the upper edge, and there is a close button.</summary>
    public static Dialog ItemDialog(Picture? item, string count, string title, string text, Actor? extra = null, params ReadOnlySpan<Component> buttons)
    {
        var tile = PassiveTile(item, count, 304, 84, ring: 12);
        var dialog = Dialog(tile.Pin(Corner.Top, 0, 150), 196, title, text, extra, buttons);
        dialog.AddClose();
        return dialog;
    }

    /// <summary>A dialog with a scene of 940 x 460 in its upper part.</summary>
    public static Dialog PictureDialog(Picture picture, string title, string text, Actor? extra = null, params ReadOnlySpan<Component> buttons)
    {
        // As large as the card, so that only the upper corners are round.
        var frame = Group("Frame").Add(new Mask { Radius = 48 });
        Picture(picture).On(frame).Across(0, 460, 0);
        return Dialog(frame, 500, title, text, extra, buttons);
    }

    /// <summary>A list of equal choices: pass secondary buttons. The close button lies on the card's corner.</summary>
    public static Dialog ChoiceDialog(string icon, string title, params ReadOnlySpan<Component> choices)
    {
        var dialog = Dialog(icon, title, "", Grid(828, 112, 20, 1, choices));
        dialog.Card.Get<Image>()!.Color = Color.Hex("E9F0EC");
        dialog.AddClose().Pin(Corner.TopRight, 22, 34, 112, 112);
        return dialog;
    }

    /// <summary>
    /// A card for each part, as high as that part, over one dimmed screen; with a close button. Set the height of any list in it yourself.
    /// </summary>
    public static CardsDialog CardsDialog(params ReadOnlySpan<Actor> parts)
    {
        const float width = 960, gap = 36, margin = 44;
        var (root, back, panel, content) = Dimmed();
        var stack = Actor.WithRect("Cards", rect => rect.SizeDelta = new(width, 600));
        stack.Add(new VerticalLayout { Spacing = gap, StretchesChildren = true, FitsHeight = true });
        stack.SetParent(content);
        stack.Pin(Corner.Middle);
        var cards = new Image[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            cards[i] = Picture(Draw.Dialog(), takesTouches: true).On(stack);
            cards[i].Actor.Add(new VerticalLayout { Padding = new(margin), StretchesChildren = true, FitsHeight = true });
            parts[i].SetParent(cards[i].Actor);
        }
        var dialog = root.Add(new CardsDialog { Panel = panel, Background = back, Content = content, Cards = cards });
        dialog.AddClose();
        return dialog;
    }

    /// <summary>What every dialog is built on.</summary>
    static (Actor Root, Image Back, TweenableUI Panel, Actor Content) Dimmed()
    {
        var root = Group("Dialog");
        var back = Picture(Draw.Dim(), takesTouches: true).On(root).Fill();
        var holder = Group("Panel").On(root, 0);
        return (root, back, Panel(holder), Group("Content").On(holder, 0));
    }

    static Dialog Dialog(Component head, float top, string title, string text, Actor? extra, ReadOnlySpan<Component> buttons)
    {
        var (root, back, panel, content) = Dimmed();
        var card = Actor.WithRect("Card", rect => rect.SizeDelta = new(DialogWidth, 600));
        card.Add(new Image { Picture = Draw.Dialog() });
        card.Add(new VerticalLayout { Padding = new(56, top, 56, 64), Spacing = 20, StretchesChildren = true, FitsHeight = true });
        card.SetParent(content);
        card.Pin(Corner.Middle);

        head.On(card).Actor.Add(new LayoutElement { IsIgnored = true });
        var heading = Paragraph(Actor.WithRect("Title", rect => rect.SizeDelta = new(828, 60)), TextStyles.Heading, title).On(card).Label;
        var window = ScrollArea("Text");
        window.Rect.Place(Corner.Middle, default, new(828, 60));
        var body = Paragraph(window.Content.Actor, TextStyles.BodyL with { LineHeight = 1.42f }, text).Label;
        body.ReadsTags = true;
        window.On(card).Actor.Add(new TextWindow { Card = card.Rect, View = window });
        // Twice the space before what is pressed or looked at, not read.
        if (extra != null) Gap().SetParent(card);
        extra?.SetParent(card);
        if (buttons.Length > 0) Gap().SetParent(card);
        var row = Actor.WithRect("Buttons", rect => rect.SizeDelta = new(828, 124));
        row.SetParent(card);
        row.ActiveSelf = buttons.Length > 0;
        SpreadOut(row, buttons.ToArray(), 24);
        if (buttons.Length == 1) buttons[0].Rect.SetAside(124);
        if (buttons.Length > 0) buttons[0].Actor.Add(new KeyRole(KeyMeaning.Leave));
        return root.Add(new Dialog { Panel = panel, Background = back, Content = content, Card = card, Head = head, Title = heading, Text = body, TextWindow = window.Actor, Buttons = row });
    }

    static Actor Gap() => Actor.WithRect("Gap", rect => rect.SizeDelta = new(0));

    /// <summary>A short message that something is done. Put it on a canvas: it appears, and disappears by itself after two seconds.</summary>
    public static Toast Toast(string text, string icon = Icons.Check, bool readsTags = false)
    {
        var actor = Actor.WithRect("Toast");
        actor.Add(new Image { Picture = Draw.Toast(), TakesTouches = false });
        var label = Text(TextStyles.Row.InOneLine() with { Size = 42 }, text, Palette.TextOnDark, readsTags);
        var width = MathF.Min(1000, label.PreferredWidth + 160);
        label.On(actor).Fill(104, 0, 36);
        Icon(icon, 56, Palette.Turf400, Palette.Turf400).On(actor).Pin(Corner.Left, 32);
        actor.Add(new CanvasGroup { Alpha = 0, BlocksTouches = false });
        return actor.Add(new Toast()).Pin(Corner.Bottom, 0, 560, width, 92);
    }

    static Paragraph Paragraph(Actor actor, TextStyle style, string text) => actor.Add(new Paragraph { Label = Text(style, text).On(actor) });

    /// <summary>Leaves room on both sides of a single button.</summary>
    static void SetAside(this RectTransform rect, float margin) => rect.Fill(margin, 0, margin);
}
