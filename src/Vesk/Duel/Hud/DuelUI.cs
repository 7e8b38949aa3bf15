namespace Vesk.Duel;

/// <summary>Everything around the cards: who plays, how much time and energy is left, what each colour is worth. It comes and goes as one.</summary>
public sealed class DuelUI : Component
{
    public required IReadOnlyList<TweenableUI> Panels { get; init; }
    public required DuelTimer Timer { get; init; }
    public required PlayerParam Mine { get; init; }
    public required PlayerParam Enemy { get; init; }
    public required EnergySkillParam MySkills { get; init; }
    public required EnergySkillParam EnemySkills { get; init; }
    public required IReadOnlyList<ItemSlotElement> Items { get; init; }
    public required EnergyStock Stock { get; init; }
    public required ItemBuffSlot Buffs { get; init; }
    public required DuelRoundResult Matches { get; init; }

    /// <summary>Whether the user attacks or defends.</summary>
    public required Chip Role { get; init; }

    public void DuelUIOpen()
    {
        foreach (var panel in Panels) panel.Open();
    }

    public void DuelUIClose()
    {
        foreach (var panel in Panels) panel.Close();
    }

    public void ShowRole(bool isAttacking) => Role.Label.Text = GameText.GetText(isAttacking ? "Label_Result_Attack" : "Label_Result_Defence");

    /// <summary>Shows only the parts that the mode uses.</summary>
    public void Show(bool items, bool skills, bool stock)
    {
        foreach (var item in Items) item.Actor.ActiveSelf = items;
        MySkills.Actor.ActiveSelf = EnemySkills.Actor.ActiveSelf = Role.Actor.ActiveSelf = skills;
        Stock.Actor.ActiveSelf = stock;
    }
}
