using System.Numerics;
using Kiln;
using Vesk.Content;

namespace Vesk;

public static partial class Ui
{
    /// <summary>A panel that pops up, or slides up like a menu. It starts closed; what hangs on it fades with it.</summary>
    public static TweenableUI Panel(string name, PanelMotion motion = PanelMotion.Pop, params ReadOnlySpan<Actor> children) =>
        Panel(Group(name, children), motion);

    /// <summary>Makes a panel of an actor that is there. Keep that actor active: hide what hangs below it.</summary>
    public static TweenableUI Panel(Actor actor, PanelMotion motion = PanelMotion.Pop)
    {
        actor.Add(new CanvasGroup { Alpha = 0, BlocksTouches = false, Interactable = false });
        return actor.Add(motion switch
        {
            PanelMotion.Sheet => new TweenableUI
            {
                OpenType = OpenCloseType.Fade | OpenCloseType.Move, OpenTime = 0.28f, OpenEaseType = Ease.OutCubic, BeginPosition = new(0, -240),
                CloseType = OpenCloseType.Fade | OpenCloseType.Move, CloseTime = 0.18f, CloseEaseType = Ease.InCubic, EndPosition = new(0, -240)
            },
            PanelMotion.Fade => new TweenableUI(),
            _ => new TweenableUI
            {
                OpenType = OpenCloseType.Fade | OpenCloseType.Scale, OpenTime = 0.22f, OpenEaseType = Ease.OutBack, StartScale = new Vector3(0.92f),
                CloseType = OpenCloseType.Fade | OpenCloseType.Scale, CloseTime = 0.14f, CloseEaseType = Ease.InQuad, EndScale = new Vector3(0.96f)
            }
        });
    }

    /// <summary>
    /// A question or a message: a card as high as its content needs, over a dimmed screen. Give the buttons in their order, no to
    /// the left, yes to the right; escape presses the first, enter the primary one.
    /// </summary>
    /// <param name="extra">Stands between text and buttons, as wide as the card allows; keeps its height.</param>
    public static Dialog Dialog(string icon, string title, string text, Actor? extra = null, params ReadOnlySpan<Component> buttons)
    {
        var root = Group("Dialog");
        var back = Picture(Draw.Dim(), takesTouches: true).On(root).Fill();
        var holder = Group("Panel").On(root, 0);
        var panel = Panel(holder);
        var content = Group("Content").On(holder, 0);
        var card = Actor.WithRect("Card", rect => rect.SizeDelta = new(940, 600));
        card.Add(new Image { Picture = Draw.Dialog() });
        card.Add(new VerticalLayout { Padding = new(56, 112, 56, 64), Spacing = 26, StretchesChildren = true, FitsHeight = true });
        card.On(content, Corner.Middle);

        var sign = Picture(Draw.DialogIcon(icon)).On(card).Pin(Corner.Top, 0, 74);
        sign.Actor.Add(new LayoutElement { IsIgnored = true });
        var heading = Fitted(Text(TextStyles.Heading, title).On(card));
        var body = Fitted(Text(TextStyles.BodyL with { LineHeight = 1.42f }, text, Palette.TextOnLight, readsTags: true).On(card));
        extra?.SetParent(card);
        var row = Actor.WithRect("Buttons", rect => rect.SizeDelta = new(828, 124));
        row.SetParent(card);
        row.ActiveSelf = buttons.Length > 0;
        SpreadOut(row, buttons.ToArray(), 24);
        if (buttons.Length > 0 && buttons[0].Get<KeyRole>() is not { Meaning: KeyMeaning.Leave }) buttons[0].Actor.Add(new KeyRole(KeyMeaning.Leave));
        return root.Add(new Dialog { Panel = panel, Background = back, Content = content, Card = card, Icon = sign, Title = heading, Text = body, Buttons = row });
    }

    /// <summary>Says in passing that something is done. Put it on a canvas: it comes, stays for two seconds and goes by itself.</summary>
    public static Toast Toast(string text, string icon = "check")
    {
        var actor = Actor.WithRect("Toast");
        actor.Add(new Image { Picture = Draw.Toast(), TakesTouches = false });
        var label = Text(TextStyles.Row with { Size = 42 }, text, Palette.TextOnDark);
        var width = MathF.Min(900, label.PreferredWidth + 160);
        label.On(actor).Fill(104, 0, 36);
        Icon(icon, 56, Palette.Turf400, Palette.Turf400).On(actor).Pin(Corner.Left, 32);
        actor.Add(new CanvasGroup { Alpha = 0, BlocksTouches = false });
        var shown = actor.Add(new Toast());
        return shown.Pin(Corner.Bottom, 0, 560, width, 92);
    }

    static Label Fitted(Label label)
    {
        label.Actor.Add(new ContentFitter());
        return label;
    }

    static void On(this Actor actor, Actor parent, Vector2 corner)
    {
        actor.SetParent(parent);
        actor.Pin(corner);
    }
}

public enum PanelMotion
{
    /// <summary>Fades in and grows a little.</summary>
    Pop,

    /// <summary>Comes up from below.</summary>
    Sheet,
    Fade
}
