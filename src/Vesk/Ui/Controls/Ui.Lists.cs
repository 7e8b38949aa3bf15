namespace Vesk;

public static partial class Ui
{
    /// <summary>
    /// A scrolling list: put its entries on <see cref="ScrollView.Content"/>, from top to bottom. It fills its parent until the
    /// caller places it.
    /// </summary>
    public static DraggableScrollView List(float spacing = 16, float margin = 36, params ReadOnlySpan<Component> entries)
    {
        var view = ScrollArea("List");
        var content = view.Content.Actor;
        content.Add(new VerticalLayout { Padding = new(margin), Spacing = spacing, StretchesChildren = true, FitsHeight = true });
        foreach (var entry in entries) entry.On(content);
        return view;
    }

    /// <summary>Rows of equal parts, such as item tiles, from left to right.</summary>
    public static Actor Grid(float width, float height, float gap = 22, int columns = 0, params ReadOnlySpan<Component> parts)
    {
        var actor = Actor.WithRect("Grid");
        actor.Add(new GridLayout { CellSize = new(width, height), Spacing = new(gap), Columns = columns, FitsHeight = true });
        foreach (var part in parts) part.On(actor);
        return actor;
    }

    /// <summary>Settings and links that share one card, with a line between them.</summary>
    public static Actor Options(params ReadOnlySpan<OptionRow> rows)
    {
        var actor = Card().Actor;
        actor.Add(new VerticalLayout { StretchesChildren = true, FitsHeight = true });
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].On(actor);
            rows[i].Line.ActiveSelf = i > 0;
        }
        return actor;
    }

    /// <summary>A card with rows of any kind and a line between them: 76 high is right for one line of text.</summary>
    public static Actor Lines(params ReadOnlySpan<Component> rows)
    {
        var actor = Card().Actor;
        actor.Add(new VerticalLayout { Padding = new(34, 8), StretchesChildren = true, FitsHeight = true });
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].On(actor);
            if (i > 0) Picture(Draw.Flat(Palette.Chalk100)).On(rows[i]).Across(0, 3, 0).Actor.Add(new LayoutElement { IsIgnored = true });
        }
        return actor;
    }

    /// <summary>One line of such a card: what it is about, and the value at its right end.</summary>
    public static Line Line(string text, string value, Color? color = null)
    {
        var actor = Actor.WithRect("Line", rect => rect.SizeDelta = new(940, 76));
        var what = Text(TextStyles.Body.InOneLine(), text, Palette.TextOnLightSecond).On(actor).Fill(0, 0, 420);
        var says = Text(TextStyles.Row.Right().InOneLine() with { Size = 38 }, value, color).On(actor).Fill(540);
        return actor.Add(new Line { Label = what, Value = says });
    }

    /// <summary>A setting that is on or off.</summary>
    public static OptionRow Option(string icon, string text, bool value)
    {
        var toggle = Toggle(value).Pin(Corner.Right, -34);
        return Option(icon, text, 128, toggle, null);
    }

    /// <summary>Leads to something.</summary>
    public static OptionRow Option(string icon, string text) => Option(icon, text, 115, Icon(Icons.Next, 44).Pin(Corner.Right, -34), new SimplePressButtonPane());

    static OptionRow Option(string icon, string text, float height, Component end, SimplePressButtonPane? button)
    {
        var actor = Actor.WithRect("Option " + text, rect => rect.SizeDelta = new(1008, height));
        if (button != null)
        {
            actor.Add(button);
            actor.Add(new CardFace { Card = actor.Add(new Image { Picture = Draw.Flat(Palette.Chalk0, 30) }) });
        }
        var line = Picture(Draw.Flat(Palette.Chalk100)).On(actor).Across(0, 3).Actor;
        line.Rect.OffsetMin = line.Rect.OffsetMin with { X = 116 };
        line.Rect.OffsetMax = line.Rect.OffsetMax with { X = -34 };
        var image = Icon(icon).On(actor).Pin(Corner.Left, 32);
        var label = Text(TextStyles.Row.InOneLine() with { Size = 42 }, text).On(actor).Fill(118, 0, 190);
        end.On(actor);
        return actor.Add(new OptionRow { Button = button, Toggle = end as Toggle, IconName = icon, Icon = image, Label = label, End = end.Actor, Line = line });
    }
}
