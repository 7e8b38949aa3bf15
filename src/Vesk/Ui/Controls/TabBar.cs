using Kiln;
using Vesk.Content;

namespace Vesk;

public sealed class TabBar : Component
{
    int chosen;

    public required IReadOnlyList<Tab> Tabs { get; init; }
    public required bool OnDark { get; init; }

    /// <summary>Raised when another tab is chosen, also by program.</summary>
    public Action<int>? Changed { get; set; }

    public int Chosen
    {
        get => chosen;
        set
        {
            if (chosen == value) return;
            chosen = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    protected override void Awake()
    {
        for (var i = 0; i < Tabs.Count; i++)
        {
            var index = i;
            Tabs[i].Button.Clicked += () => Chosen = index;
        }
        Show();
    }

    void Show()
    {
        for (var i = 0; i < Tabs.Count; i++)
        {
            var color = Draw.TextOnTab(i == chosen, OnDark);
            Tabs[i].Plate.Picture = Draw.Tab(i == chosen, OnDark);
            Tabs[i].Label.Color = color;
            if (Tabs[i].IconName is { } icon) Tabs[i].Icon.Picture = Draw.Icon(icon, 60, color, i == chosen ? Palette.Turf400 : color);
        }
    }

    public sealed record Tab(SimplePressButtonPane Button, Image Plate, Label Label, Image Icon, string? IconName);
}
