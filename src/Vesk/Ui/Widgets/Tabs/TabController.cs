namespace Vesk;

/// <summary>Tabs over pages that lie side by side. Tabs, swipes and arrow keys turn the pages.</summary>
public sealed class TabController : Component
{
    static readonly RunScoped<int?> defaultNum = new();
    static readonly RunScoped<TabController?> latest = new();

    public required TabBar Bar { get; init; }
    public required SnapScrollRect Pages { get; init; }

    /// <summary>Called at each switch, and when the page that is already shown is requested.</summary>
    public Action<int>? TabChangeAction { get; set; }

    public int NowNum => Bar.Chosen;

    /// <summary>Switches the screen that is open, or the next one that opens: <c>TabController.TabDefaultValue(2)</c>.</summary>
    public static void TabDefaultValue(int tabNum)
    {
        defaultNum.Value = tabNum;
        latest.Value.Live()?.TakeDefault();
    }

    /// <summary>Turns to a page, even while another one is still sliding in.</summary>
    public void Sim(int num)
    {
        if (num < 0 || num >= Bar.Tabs.Count) return;
        if (num == NowNum) Turn(num);
        else Bar.Chosen = num;
    }

    protected override void Awake()
    {
        Bar.Changed = Turn;
        Pages.OnTurn = num => Bar.Chosen = num;
    }

    protected override void Start()
    {
        latest.Value = this;
        TakeDefault();
    }

    void TakeDefault()
    {
        if (defaultNum.Value is not { } num) return;
        defaultNum.Value = null;
        Sim(num);
    }

    void Turn(int num)
    {
        if (Pages.XIndex != num) Pages.ScrollTo(num, -1);
        TabChangeAction?.Invoke(num);
    }
}
