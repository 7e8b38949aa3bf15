namespace Vesk.Stadium;

/// <content>What the ring of players asks and tells.</content>
public sealed partial class StadiumMenuController : IRingHost
{
    public RingMode Mode => Programme.IsKnown ? RingMode.Open : RingMode.Shut;

    public bool CanCutIn => !IsCovered;

    public Ulid FrontKey => default;

    public bool IsAlreadyDueled(Ulid playerKey) => false;

    public void DuelPlayerSelected(DuelPlayerPopSlot? slot)
    {
    }

    public void PlayerSelectEnable(bool isEnabled)
    {
    }

    public void Notice(RingNotice notice, DuelPlayerPopSlot? slot)
    {
    }

    public Task CutIn(DuelPlayerPopSlot slot) => Task.CompletedTask;
}
