/*
 * Paints a swatch in its colour and reports presses to the caller. A press does not mark it as
 * chosen; whoever handles it must set IsChosen.
 */
namespace Vesk;

/// <summary>A colour that can be chosen.</summary>
public sealed class ColorParts : Component
{
    bool isChosen;

    public required Image Image { get; init; }
    public required SimplePressButtonPane SelectButton { get; init; }

    public Color MyColor { get; private set; } = Color.White;

    public bool IsChosen
    {
        get => isChosen;
        set
        {
            isChosen = value;
            Show();
        }
    }

    /// <param name="colorCode">0xRRGGBB</param>
    public void Setup(int colorCode, Action selectAction)
    {
        // A negative code throws here, before anything has changed.
        MyColor = ToColor(checked((uint)colorCode));
        SelectButton.OnReactionComplete = _ => selectAction();
        Show();
    }

    /// <summary>
    /// Bits above the lowest 24 are ignored; 0xFF8000 gives 1, about 0.5 and 0.
    /// </summary>
    public static Color ToColor(uint val) => new((val >> 16 & 255) / 255f, (val >> 8 & 255) / 255f, (val & 255) / 255f);

    void Show() => Image.Picture = Draw.Swatch(MyColor, isChosen);
}
