/*
 * Splits a text into blocks at blank lines and turns each into a heading, a list or a paragraph.
 * Inline then handles the text within a block. It encodes first and adds tags afterwards, because
 * encoding would otherwise escape the tags too.
 */
using System.Text;
using System.Text.Encodings.Web;
using System.Text.RegularExpressions;
using System.Text.Unicode;

namespace Vesk.Server;

/// <summary>Turns pages of the game data into very plain HTML: headings, paragraphs, lists, strong text, links and line breaks.</summary>
static partial class Markdown
{
    /// <summary>
    /// Leaves letters such as Japanese ones readable instead of writing them as numeric references.
    /// </summary>
    static readonly HtmlEncoder encoder = HtmlEncoder.Create(UnicodeRanges.All);

    public static string ToHtml(string text)
    {
        var html = new StringBuilder();
        foreach (var block in text.ReplaceLineEndings("\n").Split("\n\n", StringSplitOptions.RemoveEmptyEntries))
            html.Append(Block(block.Trim('\n'))).Append('\n');
        return html.ToString();
    }

    static string Block(string block)
    {
        // Matches only a block of a single line; a heading with text directly below it becomes a
        // paragraph.
        if (Heading().Match(block) is { Success: true } heading)
            return $"<h{heading.Groups[1].Length}>{Inline(heading.Groups[2].Value)}</h{heading.Groups[1].Length}>";
        if (block.StartsWith("- ", StringComparison.Ordinal)) return List("ul", block);
        if (block.StartsWith("1. ", StringComparison.Ordinal)) return List("ol", block);
        return $"<p>{Inline(block)}</p>";
    }

    static string List(string element, string block)
    {
        var items = block.Split('\n').Select(line => $"<li>{Inline(ItemMark().Replace(line, ""))}</li>");
        return $"<{element}>{string.Concat(items)}</{element}>";
    }

    static string Inline(string text)
    {
        // The carriage return marks a line break through the encoding, which writes it as &#xD;.
        // ToHtml has already replaced those in the text.
        var html = encoder.Encode(text.Replace("  \n", "\r").Replace('\n', ' '));
        html = html.Replace("&#xD;", "<br>");
        html = Strong().Replace(html, "<strong>$1</strong>");
        return Link().Replace(html, "<a href=\"$2\">$1</a>");
    }

    [GeneratedRegex(@"^(#{1,3}) (.+)$")]
    private static partial Regex Heading();

    [GeneratedRegex(@"^(- |\d+\. )")]
    private static partial Regex ItemMark();

    [GeneratedRegex(@"\*\*(.+?)\*\*")]
    private static partial Regex Strong();

    [GeneratedRegex(@"\[([^\]]+)\]\((https?://[^)\s]+)\)")]
    private static partial Regex Link();
}
