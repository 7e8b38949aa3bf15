namespace Vesk.Duel;

/// <summary>The three colours of a side, the one that matters most on top.</summary>
public sealed class EnergySkillParam : Component
{
    const float Gap = 10;

    SkillGauge[] order = [];

    public required IReadOnlyList<SkillGauge> Elements { get; init; }

    /// <summary>The colour of the opponent's ring, usually the one thrown, so it is listed first whatever is stacked. None for the user.</summary>
    public POWER_TYPE Ring { get; set; }

    public SkillGauge Leading => order.Length > 0 ? order[0] : Elements[0];

    public void ParamSetUp(DuelPlayerData player, GAME_OFFENSIVE_MODE side)
    {
        foreach (var element in Elements)
        {
            element.Setup(player, side);
            Tweens.Kill(element.Rect);
        }
        (Ring, order) = (POWER_TYPE.None, []);
        Arrange(Elements, seconds: 0);
    }

    /// <param name="levelOf">The level of a colour's highest card.</param>
    public void Show(Func<POWER_TYPE, int> levelOf, EnergySkillParam other)
    {
        foreach (var element in Elements)
        {
            element.Set(levelOf(element.Type));
            element.SetWeakness(Against(element, other));
        }
        Arrange(Elements.OrderByDescending(element => element.Type == Ring).ThenByDescending(static element => element.Level)
            .ThenByDescending(static element => element.IsSkillReady).ThenBy(static element => element.Weakness), seconds: 0.3);
        foreach (var element in Elements) element.SetFrame(element != Leading ? null : Ring != POWER_TYPE.None ? Palette.Energy(Ring).Base : element.IsStacked ? Palette.Chalk0 : null);
    }

    /// <summary>Compares the user's colours with the opponent's ring; for the opponent, only the ring's colour with what the user stacks.</summary>
    SuperiorityType? Against(SkillGauge element, EnergySkillParam other)
    {
        if (Ring == POWER_TYPE.None) return other.Ring == POWER_TYPE.None ? null : EnergyCycle.Compare(element.Type, other.Ring);
        return element.Type == Ring && other.Leading.IsStacked ? EnergyCycle.Compare(Ring, other.Leading.Type) : null;
    }

    void Arrange(IEnumerable<SkillGauge> next, double seconds)
    {
        var now = next.ToArray();
        if (now.AsSpan().SequenceEqual(order)) return;
        order = now;
        var y = 0f;
        foreach (var element in order)
        {
            element.Rect.AnchoredMoveTo(element.Rect.AnchoredPosition with { Y = y - element.Rect.Height / 2 }, seconds);
            y -= element.Rect.Height + Gap;
        }
    }
}
