namespace Vesk;

/// <summary>A button that is chosen or not, such as a tab. Each press changes it.</summary>
public sealed class HighlightButton : Component
{
    (Color? Normal, Color? Highlight) imageColors, textColors;

    Color BasicColor => IsActive ? Palette.TextOnLightAccent : Palette.TextOnLight;

    public required SimplePressButtonPane SimpleButton { get; init; }
    public Label? LabelText { get; init; }
    public Image? Image { get; init; }

    public bool IsActive { get; private set; }

    public void SetAction(Action<Actor> action) => SimpleButton.OnReactionComplete = pressed =>
    {
        action(pressed);
        ChangeColor(!IsActive);
    };

    /// <summary>For buttons without a face of their own: the colours of a picture that is drawn in white.</summary>
    public void SaveImageColor(Color? normal, Color? highlight) => imageColors = (normal, highlight);

    public void SaveTextColor(Color? normal, Color? highlight) => textColors = (normal, highlight);

    /// <summary>Shows it chosen or not. A <see cref="TabFace"/> restyles itself; colours only count without one.</summary>
    public void ChangeColor(bool isActive, Color? textColor = null, Color? imageColor = null)
    {
        IsActive = isActive;
        if (SimpleButton.Get<TabFace>() is { } face)
        {
            face.Chosen = isActive;
            return;
        }
        if (Image != null) Image.Color = imageColor ?? Choose(imageColors) ?? BasicColor;
        if (LabelText != null) LabelText.Color = textColor ?? Choose(textColors) ?? BasicColor;
    }

    Color? Choose((Color? Normal, Color? Highlight) colors) => IsActive ? colors.Highlight : colors.Normal;
}
