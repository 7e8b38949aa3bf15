using Kiln;

namespace Vesk;

public sealed class Badge : Component
{
    public required Label Label { get; init; }

    /// <summary>Nothing hides it.</summary>
    public string Text
    {
        get => Label.Text;
        set
        {
            Label.Text = value;
            Rect.SizeDelta = new(MathF.Max(44, MathF.Ceiling(Label.PreferredWidth) + 24), 44);
            Actor.ActiveSelf = value.Length > 0;
        }
    }

    /// <summary>0 hides it.</summary>
    public int Count
    {
        set => Text = value <= 0 ? "" : value > 99 ? "99+" : value.ToString();
    }
}
