namespace Vesk;

/// <summary>
/// Opens in front of a screen and dims it. The panel's own object is always active and only its children are hidden, so it can be
/// opened at any time. <see cref="Open"/> and <see cref="Close"/> do everything; callers with rules of their own drive the parts
/// themselves.
/// </summary>
public abstract class DimmedPanel : Component
{
    public required TweenableUI Panel { get; init; }

    /// <summary>Dims the screen behind it.</summary>
    public required Image Background { get; init; }

    /// <summary>Inactive while it is closed.</summary>
    public required Actor Content { get; init; }

    /// <summary>Null until <see cref="AddClose"/>.</summary>
    public SimplePressButton? CloseButton { get; private set; }

    /// <summary>The card with the close button.</summary>
    private protected abstract Actor FirstCard { get; }

    public void Open()
    {
        // First, because it completes a running closing, which hides the content.
        Panel.Open();
        if (!Background.Actor.ActiveSelf) Background.Alpha = 0;
        Content.ActiveSelf = Background.Actor.ActiveSelf = true;
        Dim(1, Panel.OpenTime);
    }

    /// <summary>Adds a round close button at the upper right; bind an action of your own to do more.</summary>
    public SimplePressButton AddClose()
    {
        CloseButton = Ui.CloseButton<SimplePressButton>(96).On(FirstCard).Pin(Corner.TopRight, -24, -24);
        CloseButton.Actor.Add(new LayoutElement { IsIgnored = true });
        CloseButton.OnReactionComplete = _ => Run(Close);
        return CloseButton;
    }

    /// <summary>Lets a downward flick on its card close it too.</summary>
    public void CloseOnFlick() => FirstCard.Add(new OriginalFlickGesture { IgnoreRaycast = true }).OnDownComplete = () =>
    {
        // Ignore a flick that was meant for something in front of it.
        if (Panel.IsOpen() && FirstCard.Rect.IsInReach()) Run(Close);
    };

    /// <summary>Completes when closed.</summary>
    public async Task Close()
    {
        if (Panel.IsClose()) return;
        Panel.Close();
        Dim(0, Panel.CloseTime);
        await Own(Panel.Ended);
        if (Panel.IsClose()) Content.ActiveSelf = Background.Actor.ActiveSelf = false;
    }

    /// <summary>Closes it but leaves the screen dimmed, until <see cref="LiftDim"/>.</summary>
    public async Task CloseCard()
    {
        if (Panel.IsClose()) return;
        Panel.Close();
        await Own(Panel.Ended);
        Content.ActiveSelf = false;
    }

    /// <summary>While the dim fades, whatever lies behind it can already be pressed.</summary>
    public async Task LiftDim()
    {
        Background.TakesTouches = false;
        Dim(0, Panel.CloseTime);
        await Seconds(Panel.CloseTime);
    }

    /// <summary>Opens it while the last one closes. The screen behind them stays dimmed.</summary>
    public void OpenInPlaceOf(DimmedPanel last)
    {
        Open();
        Tweens.Kill(Background);
        Background.Alpha = last.Background.Alpha;
        if (Background.Alpha < 1) Dim(1, Panel.OpenTime);
        last.Background.Enabled = false;
    }

    /// <summary>Closes it and opens the next one. The screen behind them stays dimmed.</summary>
    public async Task GiveWayTo(DimmedPanel next)
    {
        Panel.Close();
        await Own(Panel.Ended);
        next.Background.Actor.ActiveSelf = true;
        next.Background.Alpha = 1;
        next.Open();
        Content.ActiveSelf = Background.Actor.ActiveSelf = false;
    }

    protected override void Awake()
    {
        if (Panel.IsClose()) Content.ActiveSelf = Background.Actor.ActiveSelf = false;
    }

    void Dim(float alpha, float seconds)
    {
        Tweens.Kill(Background);
        Background.FadeTo(alpha, seconds);
    }
}
