using System.Numerics;

namespace Vesk;

/// <summary>The mark of what is new or waits.</summary>
public sealed class Badge : Component
{
    public required Label Label { get; init; }

    /// <summary>Nothing hides it. It keeps its right edge.</summary>
    public string Text
    {
        get => Label.Text;
        set
        {
            Label.Text = value;
            var width = MathF.Max(44, MathF.Ceiling(Label.PreferredWidth) + 24);
            Rect.AnchoredPosition += new Vector2((Rect.Width - width) / 2, 0);
            Rect.SizeDelta = new(width, 44);
            Actor.ActiveSelf = value.Length > 0;
        }
    }
}
