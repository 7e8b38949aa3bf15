/*
 * Keeps a round button's disc and icon in step with its state. Setting the kind, icon or colour
 * ends in Show, as do the pointer and enabled changes that PressFace tracks, and Show repaints
 * both images from the current fields.
 */
namespace Vesk;

/// <summary>The disc of a round button with its icon.</summary>
public sealed class RoundButtonFace : PressFace
{
    RoundButtonKind kind;
    string icon = Icons.Close;
    Color? iconColor;

    public required Image Plate { get; init; }
    public required Image IconImage { get; init; }

    public RoundButtonKind Kind
    {
        get => kind;
        set
        {
            kind = value;
            Show();
        }
    }

    public string Icon
    {
        get => icon;
        set
        {
            icon = value;
            Show();
        }
    }

    /// <summary>For an icon in one colour of its own, such as the gold of favourites.</summary>
    public Color? IconColor
    {
        get => iconColor;
        set
        {
            iconColor = value;
            Show();
        }
    }

    protected override void Show()
    {
        // Only the look is replaced: kind keeps its value, so the button regains its own look once
        // it is on offer again.
        var shown = IsOnOffer ? kind : RoundButtonKind.Disabled;
        Plate.Picture = Draw.RoundButton(shown, IsHeld);
        // The first arm has to stay on top, or the kind's colours would win over iconColor. Its
        // pattern leaves out Disabled, so a disabled favourite loses its gold.
        var (line, accent) = shown switch
        {
            not RoundButtonKind.Disabled when iconColor is { } own => (own, own),
            RoundButtonKind.Dark => (Palette.TextOnDark, Palette.Turf400),
            RoundButtonKind.Turf => (Palette.TextOnTurf, Palette.TextOnTurf),
            RoundButtonKind.Disabled => (Palette.TextDisabled, Palette.TextDisabled),
            _ => (Palette.TextOnLight, Palette.Turf500)
        };
        IconImage.Picture = Draw.Icon(icon, 60, line, accent);
    }
}
