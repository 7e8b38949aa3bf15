using System.Numerics;

namespace Vesk.Duel;

/// <summary>The three colours of a side, the one with the highest card on top.</summary>
public sealed class EnergySkillParam : Component
{
    const float Gap = 76;

    SkillGauge[] order = [];

    public required IReadOnlyList<SkillGauge> Elements { get; init; }

    public SkillGauge Leading => order.Length > 0 ? order[0] : Elements[0];

    public void ParamSetUp(DuelPlayerData player, GAME_OFFENSIVE_MODE side)
    {
        foreach (var element in Elements) element.Setup(player, side);
        order = [.. Elements];
        for (var i = 0; i < order.Length; i++)
        {
            Tweens.Kill(order[i].Rect);
            order[i].Rect.AnchoredPosition = PlaceOf(i);
            order[i].SetLeading(false);
        }
    }

    public void SetEnergyGauge(Func<POWER_TYPE, int> levelOf)
    {
        if (Elements.All(element => element.Level == levelOf(element.Type))) return;
        foreach (var element in Elements) element.Set(levelOf(element.Type));
        order = [.. order.OrderByDescending(static element => element.Level)];
        for (var i = 0; i < order.Length; i++)
        {
            order[i].Rect.AnchoredMoveTo(PlaceOf(i), 0.3);
            order[i].SetLeading(i == 0 && order[i].Level > 1);
        }
    }

    public void WeaknessUpdate(EnergySkillParam other)
    {
        var leading = other.Leading;
        foreach (var element in Elements) element.SetWeakness(leading.Level > 1 ? EnergyCycle.Compare(element.Type, leading.Type) : null);
    }

    static Vector2 PlaceOf(int rank) => new(0, -rank * Gap);
}
