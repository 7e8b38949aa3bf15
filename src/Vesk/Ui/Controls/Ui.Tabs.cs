namespace Vesk;

public static partial class Ui
{
    internal const float TabGap = 14;

    /// <summary>Plates side by side, one of them chosen.</summary>
    public static TabBar TabBar(params ReadOnlySpan<string> tabs)
    {
        var built = new SimplePressButtonPane[tabs.Length];
        for (var i = 0; i < tabs.Length; i++) built[i] = Tab(tabs[i]);
        return TabBar(built);
    }

    /// <summary>For tabs with icons, or on dark pages.</summary>
    public static TabBar TabBar(IReadOnlyList<SimplePressButtonPane> tabs)
    {
        var actor = Actor.WithRect("TabBar", rect => rect.SizeDelta = new(1008, 104));
        SpreadOut(actor, tabs, TabGap);
        return actor.Add(new TabBar { Tabs = tabs });
    }

    /// <summary>One tab by itself: <see cref="TabFace.Chosen"/> restyles it.</summary>
    public static SimplePressButtonPane Tab(string text, string? icon = null, bool onDark = false)
    {
        var actor = Actor.WithRect("Tab " + text, rect => rect.SizeDelta = new(300, 104));
        var plate = actor.Add(new Image());
        var content = Group("Content").On(actor, TabFace.Margin);
        var label = Text(TextStyles.Tab, text).On(content);
        var image = Icon(icon ?? Icons.Check, 48).On(content);
        content.Add(new IconText { Label = label, Icon = image, Gap = TabFace.IconGap });
        actor.Add(new TabFace { Plate = plate, Label = label, IconImage = image, Icon = icon, OnDark = onDark }).Show();
        return actor.Add(new SimplePressButtonPane());
    }

    /// <summary>Gives all the same width, with gaps between them.</summary>
    internal static void SpreadOut(Actor row, IReadOnlyList<Component> parts, float gap)
    {
        for (var i = 0; i < parts.Count; i++)
        {
            var rect = parts[i].On(row).Rect;
            rect.Pivot = Corner.Middle;
            SpreadOut(rect, i / (float)parts.Count, (i + 1) / (float)parts.Count, gap);
        }
    }

    /// <param name="from">Where the part begins and ends in its row: 0 to 1.</param>
    internal static void SpreadOut(RectTransform part, float from, float to, float gap)
    {
        part.AnchorMin = new(from, 0);
        part.AnchorMax = new(to, 1);
        part.OffsetMin = new(from * gap, 0);
        part.OffsetMax = new((to - 1) * gap, 0);
    }
}
