namespace Vesk;

/// <summary>One entry of a list.</summary>
public sealed class Row : Component
{
    /// <summary>Presses the whole row; null if it doesn't open anything.</summary>
    public SimplePressButtonPane? Button { get; init; }

    public required Image Picture { get; init; }
    public required Label Name { get; init; }
    public required Label Second { get; init; }

    /// <summary>For marks, values and buttons: put them on its right edge, and set <see cref="EndWidth"/>.</summary>
    public required Actor End { get; init; }

    public required float Left { get; init; }
    public required float Right { get; init; }

    /// <summary>How much room the texts leave at the right.</summary>
    public float EndWidth
    {
        get;
        set
        {
            field = value;
            Arrange();
        }
    }

    /// <summary>Two lines around the middle, or the name alone on it.</summary>
    public void Arrange()
    {
        var hasSecond = Second.Text.Length > 0;
        Second.Actor.ActiveSelf = hasSecond;
        var middle = Rect.Height / 2;
        Name.Fill(Left, hasSecond ? middle - 52 : 0, Right + EndWidth, hasSecond ? middle - 4 : 0);
        Second.Fill(Left, middle + 4, Right + EndWidth, middle - 48);
        End.Rect.Fill(Left, 0, Right);
    }
}
