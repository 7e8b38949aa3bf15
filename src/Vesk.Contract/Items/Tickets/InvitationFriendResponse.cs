namespace Vesk.Contract;

/// <summary>The player card that an invitation ticket brought.</summary>
public partial class InvitationFriendResponse : APIResponse
{
    [Key("friend")] public BonusItemValue? Friend { get; set; }
}
