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

/// <summary>A piece of a page that stands on lines of its own.</summary>
/// <param name="Text">With our own marks; what the page says is safe between them.</param>
/// <param name="Mark">The number of an entry; others begin with a sash.</param>
sealed record PagePart(PagePartKind Kind, string Text, string Mark, IReadOnlyList<PageLink> Links);

/// <summary>What a part of a text says to the game when it is pressed.</summary>
/// <param name="Start">In the text without marks.</param>
readonly record struct PageLink(int Start, int Length, string Message);
