namespace Vesk;

/// <summary>An item and how many there are.</summary>
public sealed class ItemTile : Component
{
    public required SimplePressButtonPane Button { get; init; }
    public required Image Picture { get; init; }
    public required Actor Plate { get; init; }
    public required Label Label { get; init; }

    /// <summary>An empty text hides the plate.</summary>
    public string Count
    {
        get => Label.Text;
        set
        {
            Label.Text = value;
            Plate.ActiveSelf = value.Length > 0;
            var height = Plate.Rect.Height;
            // It grows to the left.
            Plate.Pin(Corner.BottomRight, height * 0.2f, -height * 0.1f, MathF.Max(height, MathF.Ceiling(Label.PreferredWidth) + height * 0.5f), height);
        }
    }
}
