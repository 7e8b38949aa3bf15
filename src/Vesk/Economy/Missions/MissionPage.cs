namespace Vesk.Economy;

/// <summary>The missions of one kind.</summary>
abstract class MissionPage : Component
{
    /// <summary>Called with the chosen mission.</summary>
    public Action<MissionProgressViewModel>? Chosen { get; set; }

    /// <summary>Shows their current state, replacing any earlier one.</summary>
    public abstract void Show(IReadOnlyList<MissionProgressViewModel> missions);
}
