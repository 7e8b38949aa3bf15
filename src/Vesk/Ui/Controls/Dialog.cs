namespace Vesk;

/// <summary>A question or a message on one card.</summary>
public sealed class Dialog : DimmedPanel
{
    public required Actor Card { get; init; }

    /// <summary>What lies over its upper edge: the round icon, an item or a picture.</summary>
    public required Component Head { get; init; }

    public required Label Title { get; init; }
    public required Label Text { get; init; }

    /// <summary>The text scrolls in it when it is too long.</summary>
    public required Actor TextWindow { get; init; }

    public required Actor Buttons { get; init; }

    private protected override Actor FirstCard => Card;

    /// <summary>Empty texts take no room.</summary>
    protected override void LateUpdate()
    {
        Title.Actor.Parent!.ActiveSelf = Title.Text.Length > 0;
        TextWindow.ActiveSelf = Text.Text.Length > 0;
    }
}
