namespace Vesk.Contract;

/// <summary>What an invitation ticket fixes about the player it brings, read from the item's id.</summary>
public sealed class InvitationItemEffectValue(INVITATION_TICKET_ABIRITY ability, ItemEffectValue? itemValue)
{
    const int TeamKind = 14;
    const int PlayerKind = 15;

    public INVITATION_TICKET_ABIRITY Ability { get; } = ability;

    public POSITION_ID Position =>
        Ability.HasFlag(INVITATION_TICKET_ABIRITY.HasPosition) && itemValue is not null
            ? itemValue.PositionId
            : POSITION_ID.None;

    /// <summary>Null if the item isn't an invitation ticket, or is one of an unknown kind.</summary>
    public static InvitationItemEffectValue? Create(int itemId, ITEM_TYPE itemType, ItemEffectValue? itemValue)
    {
        if (itemType != ITEM_TYPE.InvitationTicket) return null;

        // Bits 24 to 27 hold the kind of ticket, bits 20 to 23 what else a ticket with a rank fixes.
        var kind = (itemId >> 24) & 0xF;
        var option = (itemId >> 20) & 0xF;
        return kind switch
        {
            TeamKind => new(INVITATION_TICKET_ABIRITY.Team, itemValue),
            PlayerKind => new(INVITATION_TICKET_ABIRITY.PlayerMaster, itemValue),
            >= 1 and <= 8 => new(INVITATION_TICKET_ABIRITY.HasRank | Conditions(option), itemValue),
            _ => null,
        };
    }

    static INVITATION_TICKET_ABIRITY Conditions(int option) => option switch
    {
        1 => INVITATION_TICKET_ABIRITY.HasArea,
        2 => INVITATION_TICKET_ABIRITY.HasArea | INVITATION_TICKET_ABIRITY.HasPositionRole,
        3 => INVITATION_TICKET_ABIRITY.HasArea | INVITATION_TICKET_ABIRITY.HasPosition,
        5 => INVITATION_TICKET_ABIRITY.HasCountry | INVITATION_TICKET_ABIRITY.HasPositionRole,
        6 => INVITATION_TICKET_ABIRITY.HasCountry | INVITATION_TICKET_ABIRITY.HasPosition,
        _ => INVITATION_TICKET_ABIRITY.None,
    };
}
