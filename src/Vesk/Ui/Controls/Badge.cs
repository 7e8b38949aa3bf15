using System.Numerics;

namespace Vesk;

/// <summary>Marks something new or waiting.</summary>
public sealed class Badge : Component
{
    const float Height = 44, DotSize = 30;

    public required Label Label { get; init; }

    /// <summary>An empty text hides it. Its upper right corner stays in place.</summary>
    public string Text
    {
        get => Label.Text;
        set
        {
            Label.Text = value;
            Resize(new(MathF.Max(Height, MathF.Ceiling(Label.PreferredWidth) + 24), Height));
            Actor.ActiveSelf = value.Length > 0;
        }
    }

    /// <summary>Shows only that there is something.</summary>
    public void ShowDot()
    {
        Label.Text = "";
        Resize(new(DotSize));
        Actor.ActiveSelf = true;
    }

    void Resize(Vector2 size)
    {
        Rect.AnchoredPosition += (Rect.SizeDelta - size) / 2;
        Rect.SizeDelta = size;
    }
}
