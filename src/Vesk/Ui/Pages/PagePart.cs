namespace Vesk;

enum PagePartKind
{
    Heading,
    Subheading,
    Paragraph,
    ListItem,

    /// <summary>Dates and other small print.</summary>
    Note
}

/// <summary>A block of a page, on lines of its own.</summary>
/// <param name="Text">With the game's own tags; the page's own text is escaped in between.</param>
/// <param name="Mark">A list entry's number; those without one begin with a sash.</param>
sealed record PagePart(PagePartKind Kind, string Text, string Mark, IReadOnlyList<PageLink> Links);

/// <summary>What a part of a text tells the game when it is pressed.</summary>
/// <param name="Start">In the text without tags.</param>
readonly record struct PageLink(int Start, int Length, string Message);
