namespace Vesk;

/// <summary>Stands above a list of cards: one button for its order and filter, one that reverses the order.</summary>
public sealed class SortRow : Component
{
    public required SimplePressButtonPane Sort { get; init; }
    public required SimplePressButtonPane Order { get; init; }
    public required Image Down { get; init; }
    public required Image Up { get; init; }

    /// <summary>At the right end; the others take its place while it is hidden.</summary>
    public SimplePressButtonPane? More { get; init; }

    /// <summary>The smallest come first.</summary>
    public bool IsRising
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    public void ShowMore(bool isShown)
    {
        const float orderWidth = 180, moreWidth = 112, gap = 16;
        More?.Actor.ActiveSelf = isShown;
        var end = isShown ? moreWidth + gap : 0;
        Order.Pin(Corner.Right, -end, 0, orderWidth, 98);
        Sort.Fill(0, 0, orderWidth + gap + end);
    }

    internal void Show()
    {
        Down.Picture = Draw.Icon(Icons.Down, 60, IsRising ? Palette.Chalk300 : Palette.TextOnLight);
        Up.Picture = Draw.Icon(Icons.Up, 60, IsRising ? Palette.TextOnLight : Palette.Chalk300);
    }
}
