namespace Vesk.Stadium;

/// <summary>The buttons of the pages beside the stadium.</summary>
public enum PageButton
{
    Skills,
    Positions,
    Ranking,
    Shop,
    Home,
    Trade,
    Info
}
