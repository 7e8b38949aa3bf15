using System.Numerics;

namespace Vesk;

public static partial class Ui
{
    const float FootMargin = 44;

    /// <summary>The frame of every menu: title and close button on ink, the content on a chalk sheet below.</summary>
    public static MenuFrame MenuFrame(string title)
    {
        var actor = Group("MenuFrame");
        actor.Add(new Image { Picture = Draw.MenuFrame() });
        var label = Text(TextStyles.Title with { MinSize = 46 }, title, Palette.TextOnDark).On(actor).Across(36, 124, 52);
        var tools = Actor.WithRect("Tools", rect => rect.Place(Corner.TopRight, new(-Vesk.MenuFrame.Edge - Vesk.MenuFrame.CloseWidth - Vesk.MenuFrame.Gap, -48), new(0, 112)));
        tools.Add(new HorizontalLayout { Spacing = Vesk.MenuFrame.Gap, Alignment = Corner.Right, FitsWidth = true });
        tools.SetParent(actor);
        var close = CloseButton().Pin(Corner.TopRight, -Vesk.MenuFrame.Edge, -48).On(actor);
        var page = Picture(Draw.Sheet(), takesTouches: true).On(actor).Fill(0, 204);
        return actor.Add(new MenuFrame { Title = label, Close = close, Sheet = page.Actor, Tools = tools });
    }

    /// <summary>
    /// The frame of pages about one person. Put a portrait or model on <see cref="Vesk.PersonPage.Stage"/>, plates, name and figures
    /// into <see cref="Vesk.PersonPage.Column"/>.
    /// </summary>
    /// <param name="sheetTop">Distance from the top: 1046 if the figure matters most, 632 if more follows.</param>
    public static PersonPage PersonPage(float sheetTop = 1046, string number = "")
    {
        // Enough for any window, and a whole number of stripes.
        const float beside = 1920;
        var actor = Group("PersonPage");
        actor.Add(new Image());
        var ground = Picture(Draw.PersonPage(textOnLeft: true)).On(actor).Fill(-beside, 0, -beside);
        var shirtNumber = Text(TextStyles.NumberXL with { Size = 860, Wraps = false, MinSize = 0 }, number, Palette.Chalk0.WithAlpha(0.08f)).On(actor).Pin(Corner.TopRight, 60, -60, 900, 900);
        var stage = Actor.WithRect("Stage").On(actor).At(480, 0, 600, sheetTop + 90);
        var column = Actor.WithRect("Column").On(actor).At(52, 210, 440, 100);
        column.Add(new VerticalLayout { Spacing = 16, FitsHeight = true });
        var sheet = Picture(Draw.Sheet(), takesTouches: true).On(actor).Fill(0, sheetTop);
        var close = CloseButton().Pin(Corner.TopLeft, 44, -44).On(actor);
        return actor.Add(new PersonPage { Ground = ground, Close = close, Stage = stage, Column = column, Sheet = sheet.Actor, Number = shirtNumber });
    }

    /// <summary>
    /// Darkens the upper and lower edge of the window, so that a head-up display can be read over any picture. Put it on something
    /// that fills the screen.
    /// </summary>
    /// <param name="bottom">How high the lower one reaches into the screen.</param>
    public static Actor EdgeShades(float bottom)
    {
        const float top = 380;
        var middle = Kiln.Canvas.Reference.Y / 2;
        var (upper, lower) = (Picture(Draw.Shade(fromTop: true)), Picture(Draw.Shade(fromTop: false)));
        (upper.Rect.AnchorMin, upper.Rect.AnchorMax, upper.Rect.OffsetMin, upper.Rect.OffsetMax) = (Corner.Left, Corner.TopRight, new(0, middle - top), Vector2.Zero);
        (lower.Rect.AnchorMin, lower.Rect.AnchorMax, lower.Rect.OffsetMin, lower.Rect.OffsetMax) = (Corner.BottomLeft, Corner.Right, Vector2.Zero, new(0, bottom - middle));
        return Group("Shades", upper.Actor, lower.Actor);
    }

    /// <summary>Plates and chips side by side, as wide as they need to be.</summary>
    public static Actor InLine(float gap, params ReadOnlySpan<Component> parts)
    {
        var line = Actor.WithRect("InLine", rect => rect.SizeDelta = new(100, 0));
        line.Add(new HorizontalLayout { Spacing = gap, Alignment = Corner.Left, FitsWidth = true, FitsHeight = true });
        foreach (var part in parts) part.On(line);
        return line;
    }

    /// <summary>
    /// Keeps a page's main buttons at its lower edge while the list above them scrolls:
    /// <code>var foot = Ui.FootBar(release).On(frame.Sheet);
    /// list.Fill(0, 0, 0, foot.Rect.Height);</code>
    /// Of two buttons, the main one is wider.
    /// </summary>
    public static Image FootBar(params ReadOnlySpan<SimplePressButtonPane> buttons) => FootBar(null, buttons);

    /// <param name="pager">Stands centred above the buttons.</param>
    public static Image FootBar(Pager? pager, params ReadOnlySpan<SimplePressButtonPane> buttons)
    {
        var bar = Picture(Draw.FootBar(), takesTouches: true);
        const float withButtons = 196, withPager = 160, withBoth = 318;
        var height = pager == null ? withButtons : buttons.Length == 0 ? withPager : withBoth;
        var rect = bar.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Corner.BottomLeft, Corner.BottomRight, Corner.Bottom);
        (rect.SizeDelta, rect.AnchoredPosition) = (new(0, height), Vector2.Zero);
        pager?.On(bar).Pin(Corner.Top, 0, -30);

        var row = Group("Buttons");
        row.SetParent(bar.Actor);
        (row.Rect.AnchorMin, row.Rect.AnchorMax, row.Rect.Pivot) = (Corner.BottomLeft, Corner.BottomRight, Corner.Bottom);
        (row.Rect.SizeDelta, row.Rect.AnchoredPosition) = (new(-2 * FootMargin, 124), new(0, 36));
        SpreadOut(row, buttons.ToArray(), 20);
        if (buttons.Length == 2) Favour(buttons[0].Rect, buttons[1].Rect, buttons[0].Get<KeyRole>()?.Meaning == KeyMeaning.Confirm ? 0.6f : 0.4f);
        var lowest = buttons.Length == 0 ? 0 : withButtons;
        pager?.Resize = hasPages =>
        {
            var before = rect.Height;
            rect.SizeDelta = new(0, hasPages ? height : lowest);
            bar.Actor.ActiveSelf = rect.Height > 0;
            return rect.Height - before;
        };
        return bar;
    }

    /// <summary>Moves the border between two neighbours.</summary>
    static void Favour(RectTransform left, RectTransform right, float share)
    {
        left.AnchorMax = left.AnchorMax with { X = share };
        right.AnchorMin = right.AnchorMin with { X = share };
    }

    /// <summary>At the top of a page with cards, 98 high.</summary>
    /// <param name="more">A further button of the list, at the right.</param>
    public static SortRow SortRow(SimplePressButtonPane? more = null)
    {
        var actor = Actor.WithRect("SortRow", rect => rect.SizeDelta = new(1000, 98));
        var sort = Button(ButtonKind.Secondary, ButtonSize.Medium, GameText.GetText("Label_Sort_Button"), Icons.Filter).On(actor);
        var order = Button(ButtonKind.Secondary, ButtonSize.Medium, "").On(actor);
        more?.On(actor).Pin(Corner.Right, 0, 0, 112, 98);
        var down = Icon(Icons.Down, 54).On(order.Face().Content).Pin(Corner.Middle, -32);
        var up = Icon(Icons.Up, 54).On(order.Face().Content).Pin(Corner.Middle, 32);
        var row = actor.Add(new SortRow { Sort = sort, Order = order, Down = down, Up = up, More = more });
        row.ShowMore(more != null);
        row.Show();
        return row;
    }

    /// <summary>Turns to the first, previous, next and last page.</summary>
    public static Pager Pager(int page = 0, int count = 1)
    {
        var actor = Actor.WithRect("Pager", rect => rect.SizeDelta = new(800, 98));
        var first = Turn(Icons.First, 0);
        var back = Turn(Icons.Back, 128);
        var next = Turn(Icons.Next, 560);
        var last = Turn(Icons.Last, 688);
        // On a plate, because the pager stands on the pitch if a few rows end the page.
        Picture(Draw.Strip()).On(actor).Pin(Corner.Middle, 0, 0, 290, 98);
        var number = Text(TextStyles.Tab with { Size = 54, Wraps = false }, "", readsTags: true).On(actor).Pin(Corner.Middle, 0, 0, 290, 98);
        var pager = actor.Add(new Pager { First = first, Back = back, Next = next, Last = last, Number = number });
        pager.Set(page, count);
        return pager;

        SimplePressButtonPane Turn(string icon, float x) => Button(ButtonKind.Secondary, ButtonSize.Medium, "", icon).On(actor).At(x, 0, 112);
    }

    /// <summary>Shows which of several pages is open, on dark or over pictures.</summary>
    public static PageDots PageDots(int count, int current = 0)
    {
        var actor = Actor.WithRect("PageDots", rect => rect.SizeDelta = new(count * 40, 16));
        actor.Add(new HorizontalLayout { Spacing = 14, Alignment = Corner.Middle });
        var dots = new Image[count];
        for (var i = 0; i < count; i++) dots[i] = Picture(Draw.Flat(Palette.Chalk0, 8)).On(actor);
        actor.ActiveSelf = count > 1;
        return actor.Add(new PageDots { Dots = dots, Current = current });
    }

    /// <summary>A card over a match or a dark page.</summary>
    public static Image DarkCard(float width = 1000, float height = 300)
    {
        var card = Picture(Draw.DarkCard(), takesTouches: true);
        card.Rect.SizeDelta = new(width, height);
        return card;
    }

    /// <summary>Asks for a touch anywhere, and fades in and out while it waits.</summary>
    public static TapPrompt TapPrompt(string text)
    {
        var actor = Actor.WithRect("TapPrompt", rect => rect.SizeDelta = new(900, 76));
        var label = Text(TextStyles.ButtonL with { Size = 52 }, text, Palette.TextOnDark).On(actor);
        actor.Add(new IconText { Label = label, Icon = Icon(Icons.Tap, 64, Palette.TextOnDark, Palette.Turf400).On(actor), Gap = 18 });
        actor.Add(new CanvasGroup { BlocksTouches = false });
        return actor.Add(new TapPrompt { Label = label });
    }
}
