using Vesk.Effects;

namespace Vesk.Stadium;

/// <content>What the ring of players asks and reports.</content>
public sealed partial class StadiumMenuController : IRingHost
{
    bool isMinimised;

    EffectListItem? effect;

    public RingMode Mode =>
        isMinimised || isAtRevenge || !Programme.IsKnown || trip == Trip.There ? RingMode.Shut
        : trip == Trip.Starting || isElitesFlying ? RingMode.Still
        : RingMode.Open;

    public bool CanCutIn => PageNum == PageNum.Stadium && !IsCovered && !Errand.IsBusy && trip == Trip.Home;

    /// <summary>Players who have been beaten aren't met again.</summary>
    public Ulid FrontKey => lastMet.Value is { } met && AvailabilityOf(met.PlayerKey) != DuelAvailability.Won ? met.PlayerKey : default;

    /// <summary>Flag guests don't count, as supporters have nothing to do with them.</summary>
    bool IsAppearing => Programme.OnStage.Any(slot => !slot.IsFlagGuest && Time.UtcNow - slot.StartDateTime < StadiumMenuPlayerIcon.Appearing);

    public bool IsAlreadyDueled(Ulid playerKey) => playerHistoryList.Any(history => history.TargetKey == playerKey);

    public bool NeedsTicket(Ulid playerKey) => AvailabilityOf(playerKey) is DuelAvailability.NeedsTicket or DuelAvailability.Lost;

    public void DuelPlayerSelected(DuelPlayerPopSlot? slot)
    {
        // The opponent stays in view on the way to a duel.
        if (slot == null && trip != Trip.Home) return;
        Selected = slot;
        if (slot != null) lastMet.Value = null;
        ShowSelected();
    }

    public void PlayerSelectEnable(bool isEnabled) => Panel.LeftArrow.Actor.ActiveSelf = Panel.RightArrow.Actor.ActiveSelf = isEnabled;

    public void Notice(RingNotice notice, DuelPlayerPopSlot? slot)
    {
        Panel.ShowRate(notice == RingNotice.Coming ? slot : null);
        EffectManager.Instance?.EffectStop(effect, clear: notice == RingNotice.None);
        effect = notice switch
        {
            RingNotice.Coming => Play("Waitting"),
            RingNotice.Arrived => Play("Appearance"),
            RingNotice.Leaving => Play("Eff_Exit_3D"),
            _ => null
        };
    }

    public async Task<bool> CutIn(DuelPlayerPopSlot slot)
    {
        if (!CanCutIn) return false;
        var wasSeen = await Own(Staging.Play(slot));
        if (!CanCutIn || AvailabilityOf(slot.PlayerKey) != DuelAvailability.Open) return wasSeen;
        // The player is there as soon as the film ends.
        Figures.Show(slot.PlayerKey);
        if (wasSeen) Run(Figures.FoldArms);
        return wasSeen;
    }

    EffectListItem? Play(string name) => EffectManager.Instance?.EffectPlay(name, Figures.Actor);
}
