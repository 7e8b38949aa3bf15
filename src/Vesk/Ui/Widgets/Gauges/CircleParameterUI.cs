namespace Vesk;

/// <summary>How a player's strength is spread over the three energies, as rings and in numbers.</summary>
public sealed class CircleParameterUI : Component
{
    /// <summary>Nobody has much more in one energy: this share closes its ring.</summary>
    const float FullRing = 0.6f;

    float red, blue, yellow;

    public required Image Rings { get; init; }
    public required bool OnDark { get; init; }

    /// <summary>Red, blue and yellow; none where there is no room.</summary>
    public required IReadOnlyList<IconTextUI> Numbers { get; init; }

    /// <summary>No ring is longer; animate it from 0 to 1 to open them.</summary>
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

    void Show() => Rings.Picture = Draw.Rings(Ring(red), Ring(blue), Ring(yellow), OnDark);

    float Ring(float share) => Math.Min(share / FullRing, FillLimit);
}
