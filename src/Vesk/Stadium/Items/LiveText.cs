namespace Vesk.Stadium;

/// <summary>A text that follows the clock.</summary>
sealed class LiveText : Component
{
    public required Label Label { get; init; }
    public required Func<string> Text { get; init; }

    /// <summary>Null to keep the label's colour.</summary>
    public Func<Color>? Color { get; init; }

    protected override void Update()
    {
        var text = Text();
        if (Label.Text != text) Label.Text = text;
        if (Color != null) Label.Color = Color();
    }
}
