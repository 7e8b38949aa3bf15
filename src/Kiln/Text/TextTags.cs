using System.Globalization;
using System.Text;

namespace Kiln;

/// <summary>
/// Tags inside our own texts: <c>&lt;b&gt;</c>, <c>&lt;color=#12C776&gt;</c> or a colour's name, <c>&lt;font="Display"&gt;</c>,
/// <c>&lt;size=48&gt;</c> or <c>&lt;size=120%&gt;</c>, each up to its closing tag. They can be nested.
/// </summary>
public static class TextTags
{
    /// <summary>Stands for a "&lt;" that doesn't start a tag.</summary>
    const char LiteralLess = '\uE03C';

    static readonly Dictionary<string, Color> colors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Color.White,
        ["black"] = Color.Black,
        ["red"] = Color.Hex("FF0000"),
        ["green"] = Color.Hex("008000"),
        ["blue"] = Color.Hex("0000FF"),
        ["yellow"] = Color.Hex("FFEB04"),
        ["orange"] = Color.Hex("FFA500"),
        ["purple"] = Color.Hex("A020F0"),
        ["grey"] = Color.Hex("808080"),
        ["gray"] = Color.Hex("808080")
    };

    /// <summary>Makes a user's text safe to put inside one of ours: it is shown exactly as written.</summary>
    public static string Literal(string text) => text.Replace('<', LiteralLess);

    /// <summary>Fills the placeholders {0}, {1} ... in one of our texts. Inserted text is shown exactly as it is.</summary>
    public static string Format(string ourText, params ReadOnlySpan<object?> values)
    {
        var literal = new object?[values.Length];
        for (var i = 0; i < literal.Length; i++) literal[i] = values[i] is string text ? Literal(text) : values[i];
        return string.Format(CultureInfo.CurrentCulture, ourText, literal);
    }

    /// <summary>The text without its tags, and the spans they define.</summary>
    internal static (string Text, TextSpan[] Spans) Read(string marked, Font font, float size)
    {
        if (marked.IndexOf('<') < 0) return (ToPlain(marked), Whole(marked.Length, font));
        var text = new StringBuilder();
        var spans = new List<TextSpan>();
        var open = new Stack<(string Name, TextSpan Style)>();
        var style = new TextSpan(0, 0, font, 1, null);
        for (var at = 0; at < marked.Length; at++)
        {
            var end = marked[at] == '<' ? marked.IndexOf('>', at) : -1;
            var next = style;
            if (end < 0 || !TryApply(marked.AsSpan(at + 1, end - at - 1), open, ref next, size))
            {
                text.Append(marked[at]);
                continue;
            }
            Close(spans, style, text.Length);
            style = next with { Start = text.Length };
            at = end;
        }
        Close(spans, style, text.Length);
        return (ToPlain(text.ToString()), spans.Count == 0 ? Whole(0, font) : [.. spans]);
    }

    internal static TextSpan[] Whole(int length, Font font) => [new(0, length, font, 1, null)];

    static string ToPlain(string text) => text.Replace(LiteralLess, '<');

    static void Close(List<TextSpan> spans, TextSpan style, int end)
    {
        if (end > style.Start) spans.Add(style with { Length = end - style.Start });
    }

    /// <summary>False if it isn't a known tag, so that it is shown as text.</summary>
    static bool TryApply(ReadOnlySpan<char> mark, Stack<(string Name, TextSpan Style)> open, ref TextSpan style, float size)
    {
        if (mark.StartsWith("/"))
        {
            if (open.Count == 0 || !mark[1..].Equals(open.Peek().Name, StringComparison.OrdinalIgnoreCase)) return false;
            style = open.Pop().Style;
            return true;
        }
        var split = mark.IndexOf('=');
        var name = (split < 0 ? mark : mark[..split]).ToString().ToLowerInvariant();
        var value = split < 0 ? "" : mark[(split + 1)..].Trim('"').ToString();
        var before = style;
        switch (name)
        {
            case "b":
                style = style with { Font = style.Font.Bold };
                break;
            case "color" when ReadColor(value) is { } color:
                style = style with { Color = color };
                break;
            case "font" when value.Length > 0:
                style = style with { Font = Fonts.Get(value) };
                break;
            case "size" when ReadScale(value, size) is { } scale:
                style = style with { Scale = scale };
                break;
            default:
                return false;
        }
        open.Push((name, before));
        return true;
    }

    static Color? ReadColor(string value)
    {
        if (colors.TryGetValue(value, out var color)) return color;
        var digits = value.AsSpan().TrimStart('#');
        return digits.Length is 6 or 8 && !digits.ContainsAnyExcept("0123456789abcdefABCDEF") ? Color.Hex(value) : null;
    }

    static float? ReadScale(string value, float size)
    {
        var isShare = value.EndsWith('%');
        if (!float.TryParse(value.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) || number <= 0) return null;
        return isShare ? number / 100 : number / size;
    }
}
