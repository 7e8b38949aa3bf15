/*
 * Splits the HTML into tokens and walks them once, collecting the current part in fields. Text and
 * inline tags add to that part; a block tag ends it, and an opening one also sets the kind and
 * mark of the next. Read makes a new reader for each page, so no state carries over, and ends the
 * last part itself, as no tag may follow it. WebView.Show takes the page's heading from the result
 * and gives the rest to PageSheet.
 */
using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Vesk;

/// <summary>
/// Reads the plain HTML of the server's pages: headings, paragraphs, lists, strong text, links and articles. Of anything else, only
/// the text is kept.
/// </summary>
sealed partial class PageReader
{
    static readonly string linkColor = Palette.TextOnLightAccent.ToHex();

    /// <summary>
    /// Starts with one empty article, so that EndPart has a list to add to before any article tag.
    /// </summary>
    readonly List<List<PagePart>> articles = [[]];
    readonly List<PageLink> links = [];
    readonly StringBuilder text = new();
    PagePartKind kind = PagePartKind.Paragraph;
    string mark = "";

    /// <summary>The number of the next entry; 0 in lists without numbers.</summary>
    int number;

    /// <summary>The tag whose content isn't shown.</summary>
    string? hidden;

    /// <summary>How many characters the current part shows.</summary>
    int length;

    char last = '\n';
    /// <summary>
    /// EndPart leaves this and isStrong alone, so a link around two paragraphs gives a PageLink in
    /// each.
    /// </summary>
    string? link;
    bool isStrong;

    /// <summary>The parts of each article; a page without articles is one.</summary>
    public static IReadOnlyList<IReadOnlyList<PagePart>> Read(string html)
    {
        var reader = new PageReader();
        foreach (Match token in Token().Matches(html))
        {
            // Decoding follows the split into tokens, so an escaped less-than sign stays text and
            // can't start a tag.
            if (token.Groups["tag"] is { Success: true } tag) reader.ReadTag(tag.Value.ToLowerInvariant(), token.Value);
            else if (!token.Value.StartsWith("<!", StringComparison.Ordinal)) reader.ReadText(WebUtility.HtmlDecode(token.Value));
        }
        reader.EndPart();
        return [.. reader.articles.Where(article => article.Count > 0)];
    }

    void ReadTag(string name, string tag)
    {
        var isEnd = tag[1] == '/';
        if (hidden != null)
        {
            // Only the matching end tag ends the hiding: the end of a style inside head doesn't
            // reveal the rest of head.
            if (isEnd && name == hidden) hidden = null;
            return;
        }
        switch (name)
        {
            case "head" or "script" or "style":
                hidden = isEnd ? null : name;
                return;
            case "strong" or "b":
                isStrong = !isEnd;
                return;
            case "a":
                link = isEnd ? null : WebUtility.HtmlDecode(Target().Match(tag).Groups["target"].Value);
                return;
            case "br":
                Add("\n");
                return;
            case "span" or "em" or "i" or "u" or "small" or "code":
                return;
        }
        EndPart();
        if (!isEnd) BeginPart(name);
    }

    void BeginPart(string tag)
    {
        switch (tag)
        {
            case "article":
                articles.Add([]);
                break;
            case "ul" or "ol":
                number = tag == "ol" ? 1 : 0;
                break;
            case "li":
                mark = number > 0 ? $"{number++}." : "";
                break;
        }
        kind = tag switch
        {
            "h1" => PagePartKind.Heading,
            "h2" or "h3" or "h4" => PagePartKind.Subheading,
            "li" => PagePartKind.ListItem,
            "time" => PagePartKind.Note,
            _ => PagePartKind.Paragraph
        };
    }

    void ReadText(string words)
    {
        if (hidden != null) return;
        words = Spaces().Replace(words, " ");
        // A part begins with last as a line break, so the white space between two block tags
        // shrinks to nothing and makes no part.
        if (last is ' ' or '\n') words = words.TrimStart(' ');
        if (words.Length > 0) Add(words);
    }

    /// <summary>Each piece closes its own tags, however the page nests its HTML.</summary>
    void Add(string words)
    {
        var marked = TextTags.Literal(words);
        if (isStrong || link != null) marked = $"<b>{marked}</b>";
        if (link != null)
        {
            // Counted without tags, as PageLinks compares it with the letters' positions: after
            // "Lies ", the link "die ganze Geschichte" gets start 5 and length 20.
            links.Add(new(length, words.Length, link));
            marked = $"<color=#{linkColor}>{marked}</color>";
        }
        text.Append(marked);
        length += words.Length;
        last = words[^1];
    }

    void EndPart()
    {
        // The links are copied, because the list is cleared for the next part.
        if (length > 0) articles[^1].Add(new(kind, text.ToString(), mark, [.. links]));
        text.Clear();
        links.Clear();
        (kind, mark, length, last) = (PagePartKind.Paragraph, "", 0, '\n');
    }

    /// <summary>
    /// Quoted values are matched whole, so a greater-than sign inside one doesn't end the tag. The
    /// last choice takes a less-than sign that starts no tag as text.
    /// </summary>
    [GeneratedRegex("""<!--[^>]*>|<![^>]*>|</?(?<tag>[a-zA-Z][a-zA-Z0-9]*)(?:"[^"]*"|'[^']*'|[^>"'])*>|[^<]+|<""")]
    private static partial Regex Token();

    [GeneratedRegex("""\bhref\s*=\s*(?:"(?<target>[^"]*)"|'(?<target>[^']*)')""", RegexOptions.IgnoreCase)]
    private static partial Regex Target();

    /// <summary>Excludes the no-break space, which is kept.</summary>
    [GeneratedRegex(@"[ \t\r\n\f]+")]
    private static partial Regex Spaces();
}
