namespace Vesk.Stadium;

static class HudCaptions
{
    /// <summary>The buttons stand 136 apart.</summary>
    const float MostWidth = 130;

    /// <summary>Changes what stands on the plate of a <see cref="Ui.HudButton"/>.</summary>
    public static void SetCaption(this Component button, string text, Color? color = null)
    {
        var label = button.Actor.AllInChildren<Label>(alsoInactive: true).First(label => label.Actor.GetInParents<Badge>() == null);
        label.Text = text;
        label.Fill(4, 0, 4);
        var plate = label.Actor.Parent!.Rect;
        plate.SizeDelta = plate.SizeDelta with { X = Math.Clamp(label.PreferredWidth + 32, 96, MostWidth) };
        if (color is { } other) label.Color = other;
    }
}
