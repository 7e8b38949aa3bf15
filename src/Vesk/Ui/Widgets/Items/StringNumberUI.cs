using System.Globalization;

namespace Vesk;

/// <summary>A number with a small word before or behind it: "CP 3,840", "128 people".</summary>
public sealed class StringNumberUI : Component
{
    const float SmallShare = 0.45f;

    /// <summary>Takes no room. A line is centred by the size of its first character.</summary>
    const string FullSize = "\u2060";

    string text = "", before = "";
    Color? numberColor;

    public required Label Label { get; init; }

    /// <summary>The word before the number.</summary>
    public required string String
    {
        get => before;
        set
        {
            before = value;
            Show();
        }
    }

    public required string Behind { get; init; }

    public int Number
    {
        set => Text = value.ToString("N0", CultureInfo.CurrentCulture);
    }

    public string Text
    {
        get => text;
        set
        {
            text = value;
            Show();
        }
    }

    /// <summary>The words keep their own colour.</summary>
    public void SetNumberColor(Color color)
    {
        numberColor = color;
        Show();
    }

    void Show()
    {
        var number = TextTags.Literal(text);
        if (numberColor is { } color) number = $"<color=#{color.ToHex()}>{number}</color>";
        Label.Text = FullSize + string.Join('\u00A0', new[] { Marked(String), number, Marked(Behind) }.Where(part => part.Length > 0));
    }

    string Marked(string word)
    {
        var size = MathF.Max(TextStyles.Smallest, Label.Style.Size * SmallShare);
        return word.Length == 0 ? "" : TextTags.Format($"<size={size:0}>{{0}}</size>", word);
    }
}
