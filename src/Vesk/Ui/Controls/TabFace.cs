/*
 * Paints a tab's plate, label and optional icon for its chosen state, and tells TabBar through
 * Need how much width it wants.
 */
namespace Vesk;

/// <summary>The plate of a tab, chosen or idle.</summary>
public sealed class TabFace : Component
{
    public const float Margin = 20, IconGap = 12;

    bool chosen;

    public required Image Plate { get; init; }
    public required Label Label { get; init; }
    public required Image IconImage { get; init; }
    public required string? Icon { get; init; }
    public required bool OnDark { get; init; }

    public bool Chosen
    {
        get => chosen;
        set
        {
            // Repaints even if the value is the same, so tabs set to their initial false still get
            // painted when TabBar wakes.
            chosen = value;
            Show();
        }
    }

    /// <summary>The width at which the name fits at its full size.</summary>
    public float Need => Label.PreferredWidth + (Icon == null ? 0 : IconImage.Rect.Width + IconGap) + 2 * Margin + Ui.TabGap;

    public void Show()
    {
        var color = Draw.TextOnTab(chosen, OnDark);
        Plate.Picture = Draw.Tab(chosen, OnDark);
        Label.Color = color;
        IconImage.Actor.ActiveSelf = Icon != null;
        // Only a chosen tab off dark ground gets the Turf400 accent; otherwise the icon is all in
        // the label's colour.
        if (Icon != null) IconImage.Picture = Draw.Icon(Icon, 60, color, chosen && !OnDark ? Palette.Turf400 : color);
    }
}
