namespace Vesk.Duel;

/// <content>
/// If no card is touched, two of the same colour lean towards each other, which explains stacking without words. After a longer pause, a
/// hint says how to throw.
/// </content>
public sealed partial class EnergyController
{
    const float IdleSeconds = 1.2f, LeanEvery = 1.6f, LeanSeconds = 0.5f, Lean = 165, HelplessSeconds = 3.5f;

    float idle;
    (ThrowEnergy One, ThrowEnergy Other)? leaning;

    void LeanTogether()
    {
        var wasHelpless = idle > HelplessSeconds;
        idle = Held == null ? idle + Time.Delta : 0;
        if (idle > HelplessSeconds && !wasHelpless && Cards.Any(static card => card is { IsSelectable: true, HoldDisable: false })) Hint.Teach();
        var leans = idle > IdleSeconds && (idle - IdleSeconds) % LeanEvery < LeanSeconds;
        if (leans == leaning.HasValue) return;
        if (leaning is var (one, other))
        {
            // The held one may already have found a partner.
            foreach (var card in new[] { one, other })
                if (Partner == null || card != Held && card != Partner) card.StretchTo(null);
            leaning = null;
            return;
        }
        var pairs = from a in Cards from b in Cards where a.Slot < b.Slot && a.IsSelectable && b.IsSelectable && a.Fits(b) select (a, b);
        if (pairs.OrderBy(static pair => pair.b.Slot - pair.a.Slot).FirstOrDefault() is not ({ } left, { } right)) return;
        leaning = (left, right);
        var power = Lean / Math.Max(1, MathF.Abs(left.Position.X - right.Position.X));
        left.StretchTo(right, power, 0.2f);
        right.StretchTo(left, power, 0.2f);
    }
}
