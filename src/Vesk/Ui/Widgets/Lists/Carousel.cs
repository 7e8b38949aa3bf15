namespace Vesk;

/// <summary>A few large pages, one of them visible, with arrows beside them and dots below.</summary>
public sealed class Carousel : Component
{
    public required SnapScrollRect Pages { get; init; }
    public required PageDots Dots { get; init; }
    public required SimplePressButtonPane Back { get; init; }
    public required SimplePressButtonPane Next { get; init; }

    /// <summary>Called with the new page.</summary>
    public Action<int>? Turned { get; set; }

    public int Page => Pages.XIndex;

    /// <summary>Jumps to a page without raising events.</summary>
    public void Show(int page)
    {
        Pages.ScrollImmediate(page, -1);
        Follow(page);
    }

    protected override void Awake()
    {
        Back.OnReactionComplete = _ => Pages.Turn(Page - 1);
        Next.OnReactionComplete = _ => Pages.Turn(Page + 1);
        Pages.OnTurn += page =>
        {
            Follow(page);
            Turned?.Invoke(page);
        };
        Follow(Page);
    }

    void Follow(int page)
    {
        Dots.Current = page;
        Back.Actor.ActiveSelf = page > 0;
        Next.Actor.ActiveSelf = page < Pages.XPageNum - 1;
    }
}
