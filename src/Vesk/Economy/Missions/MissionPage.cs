namespace Vesk.Economy;

/// <summary>The missions of one kind.</summary>
abstract class MissionPage : Component
{
    /// <summary>Told which mission the user wants.</summary>
    public Action<MissionProgressViewModel>? Chosen { get; set; }

    /// <summary>Shows their present state, also over the one before.</summary>
    public abstract void Show(IReadOnlyList<MissionProgressViewModel> missions);
}
