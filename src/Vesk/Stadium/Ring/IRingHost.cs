namespace Vesk.Stadium;

/// <summary>The visit, as the ring of players knows it: what it may do, and whom it tells.</summary>
public interface IRingHost
{
    RingMode Mode { get; }

    /// <summary>The stadium's page is shown and nothing lies over it, so a film for somebody great may run.</summary>
    bool CanCutIn { get; }

    /// <summary>Stands in front when the ring opens; empty if nobody does.</summary>
    Ulid FrontKey { get; }

    /// <summary>Supporters who sing for the next player.</summary>
    EliteWindow Elites { get; }

    bool IsAlreadyDueled(Ulid playerKey);

    /// <summary>The user has lost against him too often, and needs a ticket to try again.</summary>
    bool NeedsTicket(Ulid playerKey);

    /// <summary>Somebody else can be looked at and challenged, or nobody.</summary>
    void DuelPlayerSelected(DuelPlayerPopSlot? slot);

    /// <summary>Whether the user can turn the ring now.</summary>
    void PlayerSelectEnable(bool isEnabled);

    void Notice(RingNotice notice, DuelPlayerPopSlot? slot);

    /// <summary>The film for somebody of class A or above. Ends also when the user skips it or the ring has to shut.</summary>
    /// <returns>Whether it was seen to its end.</returns>
    Task<bool> CutIn(DuelPlayerPopSlot slot);
}
