namespace Vesk.Cutscene;

/// <summary>Words and stars over cut-scenes. Each appears and disappears with a clip of the scene.</summary>
sealed class DemoUI : Component
{
    readonly Dictionary<string, DemoPanel> panels = [];

    public required Canvas Canvas { get; init; }

    /// <summary>In front of the duel's head-up display.</summary>
    public static DemoUI Build()
    {
        var canvas = Ui.Canvas(nameof(DemoUI), CanvasOrder.FrontUi - 10, fillsScreen: true);
        return canvas.Actor.Add(new DemoUI { Canvas = canvas });
    }

    /// <summary>Builds a panel in advance, so that it opens at once.</summary>
    public void Prepare(string name)
    {
        if (panels.ContainsKey(name) || Make(name) is not { } panel) return;
        panels[name] = panel;
        panel.Actor.SetParent(Canvas.Actor);
    }

    /// <param name="name">As scripts name it.</param>
    /// <param name="parameter">What the scene was given for its canvases. A panel without anything to show stays closed.</param>
    public void Open(string name, object? parameter)
    {
        Prepare(name);
        panels.GetValueOrDefault(name).Live()?.Open(parameter);
    }

    /// <summary>Whether a panel is still unfolding, so that it can't be read yet.</summary>
    public bool IsComing(string name) => panels.GetValueOrDefault(name).Live() is { IsComing: true };

    /// <summary>Lets a panel fade away.</summary>
    public void Close(string name) => panels.GetValueOrDefault(name).Live()?.Close();

    /// <summary>Removes a panel at once.</summary>
    public void Hide(string name) => panels.GetValueOrDefault(name).Live()?.Actor.ActiveSelf = false;

    internal static DemoPanel? Make(string name) => name switch
    {
        "KickOff" => BannerPanel.Build("KickOff", 230),
        "Goal" => BannerPanel.Build("Text_Goal", 560),
        "ThreeStar0" => StarsPanel.Build(),
        "PlayerEntry" or "TeamViewWE" or "TeamViewVS" or "RoundTitleWE" or "RoundTitleVS" => NamePanel.Build(),
        "PlayerGet" => WonPanel.Build(),
        _ => null
    };
}

/// <summary>Something that pops up over a scene. Inactive while it isn't seen.</summary>
abstract class DemoPanel : Component
{
    const double Leaving = 0.18;

    double readable;

    public required CanvasGroup Group { get; init; }

    public bool IsComing => Actor.ActiveSelf && Time.Now < readable;

    /// <summary>Seconds until everything is in place.</summary>
    protected virtual double Unfolding => 0;

    public void Open(object? parameter)
    {
        if (!Fill(parameter)) return;
        Tweens.Kill(Group);
        (Actor.ActiveSelf, Group.Alpha, readable) = (true, 1, Time.Now + Unfolding);
        Enter();
    }

    public void Close() => Group.FadeTo(0, Leaving).OnComplete(() => Actor.ActiveSelf = false);

    /// <summary>False if there is nothing to show.</summary>
    protected abstract bool Fill(object? parameter);

    protected abstract void Enter();

    protected static (Actor Panel, CanvasGroup Group) Begin(string name)
    {
        var panel = Ui.Group(name);
        panel.ActiveSelf = false;
        return (panel, panel.Add(new CanvasGroup { BlocksTouches = false }));
    }
}
