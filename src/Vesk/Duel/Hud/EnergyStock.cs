/*
 * Shows a count in a label, in red once it is zero or less, and bounces the label only when the
 * number changes.
 */
namespace Vesk.Duel;

/// <summary>How many energy balls are left for more cards.</summary>
public sealed class EnergyStock : Component
{
    /// <summary>The number shown.</summary>
    public int Count { get; private set; } = -1;

    public required Label Text { get; init; }

    public void EnergyConsumptionText(int count)
    {
        // ServeItems calls this every frame. Count starts at -1, so a first count of 0 still gets
        // drawn.
        if (count == Count) return;
        Count = count;
        Text.Text = $"{count}";
        Text.Color = count > 0 ? Palette.TextOnDark : Palette.Red.MarkOnDark;
        Tweens.Kill(Text.Transform, complete: true);
        Tweens.Sequence(Text.Transform).Append(Text.Transform.ScaleTo(0.8f, 0.1)).Append(Text.Transform.ScaleTo(1, 0.2));
    }
}
