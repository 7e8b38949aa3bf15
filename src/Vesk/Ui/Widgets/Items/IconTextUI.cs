using System.Globalization;

namespace Vesk;

/// <summary>A picture before a text or number, such as a price. It stays in place whatever the text is.</summary>
public sealed class IconTextUI : Component
{
    public required Image IconImage { get; init; }
    public required Label Label { get; init; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    public int Number
    {
        set => Label.Text = value.ToString("N0", CultureInfo.CurrentCulture);
    }

    public void SetImage(Picture? picture) => IconImage.Picture = picture;
}
