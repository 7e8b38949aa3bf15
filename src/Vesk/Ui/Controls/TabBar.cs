namespace Vesk;

/// <summary>Lets the user choose one of several pages. The tabs are equally wide unless one has a longer name than fits.</summary>
public sealed class TabBar : Component
{
    int chosen;
    float arranged;

    public required IReadOnlyList<SimplePressButtonPane> Tabs { get; init; }

    /// <summary>Raised when another tab is chosen, including from code.</summary>
    public Action<int>? Changed { get; set; }

    /// <summary>Pressing the open tab makes no sound.</summary>
    public bool IsOpenSilent
    {
        get;
        set
        {
            field = value;
            foreach (var tab in Tabs) tab.SEName = value ? "" : UiSound.Press;
        }
    }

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

    /// <summary>A tab that leads nowhere is pale and can't be pressed.</summary>
    public void SetEnabled(int tab, bool isEnabled)
    {
        Tabs[tab].Interactable = isEnabled;
        (Tabs[tab].Get<CanvasGroup>() ?? Tabs[tab].Actor.Add(new CanvasGroup())).Alpha = isEnabled ? 1 : 0.45f;
    }

    protected override void Awake()
    {
        for (var i = 0; i < Tabs.Count; i++)
        {
            var index = i;
            Tabs[i].Clicked += () => Press(index);
        }
        Show();
        Arrange();
    }

    protected override void LateUpdate()
    {
        if (arranged != Rect.Width) Arrange();
    }

    void Press(int tab)
    {
        if (IsOpenSilent && tab != chosen) UiSound.Play(UiSound.Press);
        Chosen = tab;
    }

    void Arrange()
    {
        arranged = Rect.Width;
        var needs = Tabs.Select(tab => tab.Get<TabFace>()!.Need).ToArray();
        var least = LeastWidth(needs, Rect.Width + Ui.TabGap);
        var widths = needs.Select(need => MathF.Max(need, least)).ToArray();
        var (from, all) = (0f, widths.Sum());
        for (var i = 0; i < Tabs.Count; i++)
        {
            var to = from + widths[i] / all;
            Ui.SpreadOut(Tabs[i].Rect, from, to, Ui.TabGap);
            from = to;
        }
    }

    /// <summary>The width left for each tab after those that need more than the others have taken theirs.</summary>
    static float LeastWidth(float[] needs, float room)
    {
        var others = needs.Length;
        foreach (var need in needs.OrderDescending())
        {
            if (need * others <= room) return room / others;
            room -= need;
            others--;
        }
        return 0;
    }

    void Show()
    {
        for (var i = 0; i < Tabs.Count; i++) Tabs[i].Get<TabFace>()!.Chosen = i == chosen;
    }
}
