namespace Kiln;

/// <summary>While it is on, neither touches nor keys reach anything on the canvases behind its own.</summary>
public sealed class InputBlocker : Component
{
    protected override void OnEnable() => KilnHost.Current.Ui.Hits.Blockers.Add(this);

    protected override void OnDisable() => KilnHost.Current.Ui.Hits.Blockers.Remove(this);
}
