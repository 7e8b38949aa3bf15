namespace Vesk;

/// <summary>Lets the user choose one of several pages.</summary>
public sealed class TabBar : Component
{
    int chosen;

    public required IReadOnlyList<SimplePressButtonPane> Tabs { get; init; }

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
            Tabs[i].Clicked += () => Chosen = index;
        }
        Show();
    }

    void Show()
    {
        for (var i = 0; i < Tabs.Count; i++) Tabs[i].Get<TabFace>()!.Chosen = i == chosen;
    }
}
