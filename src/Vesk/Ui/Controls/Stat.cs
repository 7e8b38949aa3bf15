namespace Vesk;

/// <summary>A prominent number, below the word that says what it is.</summary>
public sealed class Stat : Component
{
    public required Label Caption { get; init; }
    public required Label Value { get; init; }

    public string Text
    {
        get => Value.Text;
        set => Value.Text = value;
    }
}

/// <summary>A fact about a person or place: a small picture, a caption and a value.</summary>
public sealed class Fact : Component
{
    public required Image Picture { get; init; }
    public required Label Caption { get; init; }
    public required Label Value { get; init; }

    /// <summary>Where the words begin.</summary>
    public float TextLeft => Picture.Actor.Parent!.Rect.Width + 20;

    /// <summary>Lets long names continue on a second line, on cards with room below.</summary>
    public Fact InTwoLines()
    {
        Value.Style = Value.Style with { Wraps = true, ShrinksFirst = true, MaxLines = 2, MinSize = TextStyles.Smallest, LineHeight = 1.1f, Anchor = TextAnchor.Top };
        Value.Fill(TextLeft, 48, 0, -28);
        return this;
    }
}

/// <summary>A value, and what it changes to.</summary>
public sealed class ValueChange : Component
{
    public required Label Before { get; init; }
    public required Image Arrow { get; init; }
    public required Label After { get; init; }

    public void Set(string before, string after) => (Before.Text, After.Text) = (before, after);

    internal void Fit()
    {
        var gap = Arrow.Rect.Width * 0.3f;
        var x = Before.Rect.Width + gap;
        Before.Pin(Corner.Left);
        Arrow.Pin(Corner.Left, x);
        x += Arrow.Rect.Width + gap;
        After.Pin(Corner.Left, x);
        Rect.ResizeInPlace(new(x + After.Rect.Width, Rect.Height));
    }
}
