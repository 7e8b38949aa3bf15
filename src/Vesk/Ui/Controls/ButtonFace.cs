/*
 * Redraws a button's plate, text colour, icon and content margins together in Show, from its kind,
 * size and held state. Setting Kind or Icon runs Show at once; Text goes straight to the label, as
 * nothing drawn here depends on it.
 */
namespace Vesk;

/// <summary>The plate of a button with its text and icon.</summary>
public sealed class ButtonFace : PressFace
{
    ButtonKind kind;
    string? icon;

    public required Image Plate { get; init; }
    public required Actor Content { get; init; }
    public required Label Label { get; init; }
    public required Image IconImage { get; init; }
    public required ButtonSize Size { get; init; }

    public ButtonKind Kind
    {
        get => kind;
        set
        {
            kind = value;
            Show();
        }
    }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    /// <summary>One of the line icons, before the text.</summary>
    public string? Icon
    {
        get => icon;
        set
        {
            icon = value;
            Show();
        }
    }

    float Padding => Size switch
    {
        ButtonSize.Large => 30,
        ButtonSize.Medium => 24,
        _ => 18
    };

    protected override void Show()
    {
        // The disabled look only replaces the kind for this drawing; the stored kind shows again
        // once it is on offer.
        var shown = IsOnOffer ? kind : ButtonKind.Disabled;
        var color = Draw.TextOn(shown);
        Plate.Picture = Draw.Button(shown, Size, IsHeld);
        Label.Color = color;
        IconImage.Actor.ActiveSelf = icon != null;
        if (icon != null) IconImage.Picture = Draw.Icon(icon, 60, color, color);
        var lip = Draw.LipOf(Size);
        // While held, the lip's height moves from the bottom margin to the top, so the content
        // sinks without changing height.
        Content.Rect.Fill(Padding, IsHeld ? lip : 0, Padding, IsHeld ? 0 : lip);
    }
}
