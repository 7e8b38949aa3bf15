namespace Vesk;

/// <summary>Shows a card's text in full as long as the card fits the screen; beyond that the text scrolls.</summary>
sealed class TextWindow : Component
{
    const float HighestCard = 1600, Least = 200;

    public required RectTransform Card { get; init; }
    public required DraggableScrollView View { get; init; }

    protected override void Awake() => Scroll(false);

    protected override void LateUpdate()
    {
        var (text, others) = (View.Content.Height, Card.Height - Rect.Height);
        var height = MathF.Min(text, MathF.Max(Least, HighestCard - others));
        if (Rect.Height == height) return;
        Rect.Height = height;
        Scroll(height < text);
    }

    void Scroll(bool scrolls)
    {
        View.Enabled = Get<Mask>()!.Enabled = Get<ScrollKeys>()!.Enabled = scrolls;
        if (!scrolls) View.Content.AnchoredPosition = default;
    }
}
