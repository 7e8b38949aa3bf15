using System.Numerics;

namespace Vesk;

/// <summary>A speech bubble: as wide as its words need up to a limit, then as high as they need.</summary>
public sealed class Bubble : Component
{
    const float Side = 30, Edge = 22;

    public required Label Label { get; init; }

    /// <summary>Wider texts take more lines.</summary>
    public required float MostWidth { get; init; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    internal void Fit()
    {
        var label = Label.Rect;
        label.SizeDelta = new(MathF.Min(MostWidth - 2 * Side, MathF.Ceiling(Label.PreferredWidth)), 0);
        label.SizeDelta = label.SizeDelta with { Y = MathF.Ceiling(Label.PreferredHeight) };
        Rect.ResizeInPlace(label.SizeDelta + 2 * new Vector2(Side, Edge));
    }
}
