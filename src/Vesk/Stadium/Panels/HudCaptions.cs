namespace Vesk.Stadium;

static class HudCaptions
{
    /// <summary>Changes what stands on the plate of a <see cref="Ui.HudButton"/>.</summary>
    public static void SetCaption(this Component button, string text, Color? color = null)
    {
        var label = button.Actor.AllInChildren<Label>(alsoInactive: true).First(label => label.Actor.GetInParents<Badge>() == null);
        label.Text = text;
        if (color is { } other) label.Color = other;
    }
}
