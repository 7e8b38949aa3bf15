namespace Vesk.Stadium;

static class HudCaptions
{
    /// <summary>Changes what stands on the plate of a <see cref="Ui.HudButton"/>.</summary>
    public static void SetCaption(this Component button, string text, Color? color = null)
    {
        var label = button.Actor.AllInChildren<Label>(alsoInactive: true).First(label => label.Actor.GetInParents<Badge>() == null);
        label.Text = text;
        var plate = label.Actor.Parent!.Rect;
        plate.SizeDelta = plate.SizeDelta with { X = Math.Clamp(label.PreferredWidth + 32, 96, 136) };
        if (color is { } other) label.Color = other;
    }
}
