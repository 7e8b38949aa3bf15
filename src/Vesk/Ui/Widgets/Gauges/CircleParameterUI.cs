namespace Vesk;

/// <summary>How a player's strength is spread over the three energies, as bands of one circle and in numbers.</summary>
public sealed class CircleParameterUI : Component
{
    float red, blue, yellow;

    public required Image Rings { get; init; }
    public required bool OnDark { get; init; }

    /// <summary>Red, blue and yellow; empty if there is no room.</summary>
    public required IReadOnlyList<IconTextUI> Numbers { get; init; }

    /// <summary>How far round the bands may go; animate it from 0 to 1 to open the circle.</summary>
    public float FillLimit
    {
        get;
        set
        {
            field = value;
            Show();
        }
    } = 1;

    public void Setup(float red, float yellow, float blue)
    {
        var whole = MathF.Max(1, red + yellow + blue);
        Set(red / whole, yellow / whole, blue / whole);
        if (Numbers is [var first, var second, var third]) (first.Number, second.Number, third.Number) = ((int)red, (int)blue, (int)yellow);
    }

    /// <summary>For a place without a player.</summary>
    public void SetupEmpty()
    {
        Set(0, 0, 0);
        foreach (var number in Numbers) number.Text = "–";
    }

    void Set(float red, float yellow, float blue)
    {
        (this.red, this.yellow, this.blue) = (red, yellow, blue);
        Show();
    }

    void Show() => Rings.Picture = Draw.Rings(red, blue, yellow, OnDark, FillLimit);
}
