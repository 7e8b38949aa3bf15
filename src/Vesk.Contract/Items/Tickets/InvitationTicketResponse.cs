namespace Vesk.Contract;

/// <summary>The ticket that hearts were turned into; id 0 is no ticket.</summary>
public partial class InvitationTicketResponse : APIResponse
{
    [Key("ticket")] public BonusItemValue? InvitationTicket { get; set; }
}
