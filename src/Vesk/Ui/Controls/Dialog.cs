using Kiln;

namespace Vesk;

/// <summary>
/// The parts of a dialog. The panel's own object is always active and only what lies below it is hidden, so it can be opened at
/// any time. <see cref="Open"/> and <see cref="Close"/> do all of it; whoever has rules of his own drives the parts himself.
/// </summary>
public sealed class Dialog : Component
{
    public required TweenableUI Panel { get; init; }

    /// <summary>Dims the screen behind it.</summary>
    public required Image Background { get; init; }

    /// <summary>Inactive while the dialog is closed.</summary>
    public required Actor Content { get; init; }

    public required Actor Card { get; init; }

    /// <summary>What lies over its upper edge: the round icon, an item or a picture.</summary>
    public required Component Head { get; init; }

    public required Label Title { get; init; }
    public required Label Text { get; init; }
    public required Actor Buttons { get; init; }

    /// <summary>Null until <see cref="AddClose"/>.</summary>
    public SimplePressButton? CloseButton { get; private set; }

    public void Open()
    {
        Content.ActiveSelf = Background.Enabled = true;
        Panel.Open();
    }

    /// <summary>A round button at the upper right that closes it; bind an action of your own to do more.</summary>
    public SimplePressButton AddClose()
    {
        CloseButton = Ui.CloseButton<SimplePressButton>(96).On(Card).Pin(Corner.TopRight, -24, -24);
        CloseButton.Actor.Add(new LayoutElement { IsIgnored = true });
        CloseButton.OnReactionComplete = _ => Run(Close);
        return CloseButton;
    }

    /// <summary>Ends when it is closed.</summary>
    public async Task Close()
    {
        if (Panel.IsClose()) return;
        Panel.Close();
        await Own(Panel.Ended);
        if (Panel.IsClose()) Content.ActiveSelf = Background.Enabled = false;
    }

    protected override void Awake()
    {
        if (Panel.IsClose()) Content.ActiveSelf = Background.Enabled = false;
    }
}
