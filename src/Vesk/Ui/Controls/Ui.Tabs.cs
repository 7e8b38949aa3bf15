using Kiln;

namespace Vesk;

public static partial class Ui
{
    /// <summary>Plates side by side, one of them chosen. As wide as the parent's page until the caller gives it a width.</summary>
    public static TabBar TabBar(bool onDark, params ReadOnlySpan<(string Text, string? Icon)> tabs)
    {
        var actor = Actor.WithRect("TabBar", rect => rect.SizeDelta = new(1008, 104));
        var built = new TabBar.Tab[tabs.Length];
        for (var i = 0; i < tabs.Length; i++)
        {
            var tab = Actor.WithRect("Tab " + tabs[i].Text);
            var plate = tab.Add(new Image());
            var content = Group("Content");
            var label = Text(TextStyles.Row with { Size = 40, MinSize = 30, Align = TextAlign.Center }, tabs[i].Text).On(content);
            var icon = Icon(tabs[i].Icon ?? "check", 48).On(content);
            icon.Actor.ActiveSelf = tabs[i].Icon != null;
            content.Add(new IconText { Label = label, Icon = icon, Gap = 12 });
            content.On(tab, 20);
            var button = tab.Add(new SimplePressButtonPane { SEName = "01" });
            tab.SetParent(actor);
            var (from, to) = (i / (float)tabs.Length, (i + 1) / (float)tabs.Length);
            tab.Rect.AnchorMin = new(from, 0);
            tab.Rect.AnchorMax = new(to, 1);
            // The gaps between the plates take as much from each.
            tab.Rect.OffsetMin = new(from * 14, 0);
            tab.Rect.OffsetMax = new((to - 1) * 14, 0);
            built[i] = new(button, plate, label, icon, tabs[i].Icon);
        }
        return actor.Add(new TabBar { Tabs = built, OnDark = onDark });
    }

    public static TabBar TabBar(params ReadOnlySpan<string> tabs)
    {
        var withoutIcons = new (string, string?)[tabs.Length];
        for (var i = 0; i < tabs.Length; i++) withoutIcons[i] = (tabs[i], null);
        return TabBar(onDark: false, withoutIcons);
    }
}
