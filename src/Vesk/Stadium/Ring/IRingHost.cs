namespace Vesk.Stadium;

/// <summary>The visit as seen by the ring of players: what the ring may do, and whom it informs.</summary>
public interface IRingHost
{
    RingMode Mode { get; }

    /// <summary>Whether the stadium's page is shown with nothing over it, so that a film for a great player may run.</summary>
    bool CanCutIn { get; }

    /// <summary>Who stands in front when the ring opens; empty for nobody.</summary>
    Ulid FrontKey { get; }

    /// <summary>Supporters who sing for the next player.</summary>
    EliteStatus Elites { get; }

    bool IsAlreadyDueled(Ulid playerKey);

    /// <summary>Whether the user has lost to this player too often and needs a ticket to try again.</summary>
    bool NeedsTicket(Ulid playerKey);

    /// <summary>Reports who can now be looked at and challenged, if anybody.</summary>
    void DuelPlayerSelected(DuelPlayerPopSlot? slot);

    /// <summary>Reports whether the user can turn the ring now.</summary>
    void PlayerSelectEnable(bool isEnabled);

    void Notice(RingNotice notice, DuelPlayerPopSlot? slot);

    /// <summary>Plays the film for somebody of class A or above. Also ends when the user skips it or the ring has to close.</summary>
    /// <returns>Whether it was seen to its end.</returns>
    Task<bool> CutIn(DuelPlayerPopSlot slot);
}
